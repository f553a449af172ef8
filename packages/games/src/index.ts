export { GamesScreen } from "./screen/games-screen";
