import { dieSchranke } from "./die-schranke";
import { elVendedorDeSombra } from "./el-vendedor-de-sombra";
import { elevenTickets } from "./eleven-tickets";
import { laDerniereBobine } from "./la-derniere-bobine";
import { lots211To219 } from "./lots-211-to-219";
import { mossRetires } from "./moss-retires";
import { oGuardaChuvaDaEstacao } from "./o-guarda-chuva-da-estacao";
import { theEmptyHouse } from "./the-empty-house";
import { theSchoolWall } from "./the-school-wall";
import { theTollBridge } from "./the-toll-bridge";
import { whatTheGeneralSaid } from "./what-the-general-said";

export const STORIES = [
  whatTheGeneralSaid,
  elevenTickets,
  mossRetires,
  theSchoolWall,
  theTollBridge,
  theEmptyHouse,
  lots211To219,
  dieSchranke,
  laDerniereBobine,
  elVendedorDeSombra,
  oGuardaChuvaDaEstacao,
];
