/*
 * Shows the surfaces that hold content: a table, an animated list, a card, skeletons and alerts.
 * The table is drawn from a fixed list, while the texts live in state so that deleting one lets
 * the list animate. Everything else is static markup.
 */
import { useState } from "react";
import { Button } from "../controls/button";
import { Icon } from "../controls/icon";
import { Alert, AlertDescription, AlertTitle } from "../surfaces/alert";
import { AnimatedList, AnimatedListItem } from "../surfaces/animated-list";
import { Avatar, AvatarFallback } from "../surfaces/avatar";
import {
  Card,
  CardContent,
  CardDescription,
  CardFooter,
  CardHeader,
  CardTitle,
} from "../surfaces/card";
import { Separator } from "../surfaces/separator";
import { Skeleton } from "../surfaces/skeleton";
import { Table, TableBody, TableCell, TableHead, TableHeader, TableRow } from "../surfaces/table";
import { SectionCard } from "../widgets/section-card";

/**
 * Written in order of speed, fastest first. Nothing sorts it later: the place shown is the index
 * plus one, and the selected row is picked by index too, so a new order here has to be matched
 * there.
 */
const STANDINGS = [
  { name: "Grace Hopper", speed: 66 },
  { name: "Ada Lovelace (You)", speed: 57 },
  { name: "Alan Turing", speed: 55 },
];

export function SurfacesSection() {
  // Each text serves as its own React key and as what the delete button looks for, so the texts
  // must differ. Two equal ones would share a key and vanish together. Deleted texts come back
  // when the section is mounted anew.
  const [texts, setTexts] = useState(["The lighthouse keeper", "A walk by the canal"]);
  // Index 1 marks Ada's row, the one labelled "(You)", as selected; her place reads 1 + 1 = 2.
  // Deleting filters the list as it stands at that moment, through the updater form, so two quick
  // presses on different rows both count. With both texts gone the list is empty and nothing takes
  // its place. The delete buttons show just an icon, so their aria-label names the text they
  // remove. Of the two alerts, one has an icon and plain text, the other no icon and a paragraph,
  // to show both layouts.
  return (
    <SectionCard title="Surfaces">
      <Table aria-label="Sample runs">
        <TableHeader>
          <TableRow>
            <TableHead>#</TableHead>
            <TableHead>Name</TableHead>
            <TableHead className="text-end">Speed</TableHead>
          </TableRow>
        </TableHeader>
        <TableBody>
          {STANDINGS.map(({ name, speed }, index) => (
            <TableRow key={name} data-state={index === 1 ? "selected" : undefined}>
              <TableCell className="text-muted-foreground tabular-nums">{index + 1}</TableCell>
              <TableCell>{name}</TableCell>
              <TableCell className="text-end tabular-nums">{speed} WPM</TableCell>
            </TableRow>
          ))}
        </TableBody>
      </Table>
      <ul className="flex flex-col gap-2">
        <AnimatedList>
          {texts.map((text) => (
            <AnimatedListItem
              as="li"
              key={text}
              className="flex items-center justify-between rounded-md border py-1 ps-3 pe-1 text-sm"
            >
              {text}
              <Button
                variant="ghost"
                size="icon-xs"
                aria-label={`Delete ${text}`}
                onClick={() => setTexts((kept) => kept.filter((other) => other !== text))}
              >
                <Icon name="delete" size="sm" />
              </Button>
            </AnimatedListItem>
          ))}
        </AnimatedList>
      </ul>
      <div className="grid grid-cols-2 gap-4">
        <Card>
          <CardHeader>
            <CardTitle>Friday sprint</CardTitle>
            <CardDescription>Starts in two minutes.</CardDescription>
          </CardHeader>
          <CardContent className="flex items-center gap-3">
            <Avatar>
              <AvatarFallback className="bg-primary/10 text-primary">AL</AvatarFallback>
            </Avatar>
            <span className="text-sm">Ada Lovelace</span>
          </CardContent>
          <CardFooter>
            <Button size="sm">Join</Button>
          </CardFooter>
        </Card>
        <div className="flex flex-col gap-3">
          <Skeleton className="h-5 w-2/3" />
          <Skeleton className="h-4 w-full" />
          <Skeleton className="h-4 w-5/6" />
          <Separator />
          <Skeleton className="h-9 w-24" />
        </div>
      </div>
      <Alert>
        <Icon name="info" />
        <AlertTitle>Runs are kept on this computer</AlertTitle>
        <AlertDescription>They’re sent when you’re online again.</AlertDescription>
      </Alert>
      <Alert variant="destructive">
        <AlertTitle>That race isn’t open</AlertTitle>
        <AlertDescription>
          <p>It may have closed while you were away.</p>
        </AlertDescription>
      </Alert>
    </SectionCard>
  );
}
