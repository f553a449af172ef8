import { useState } from "react";
import {
  Button,
  Card,
  CardContent,
  CardHeader,
  CardTitle,
  Dialog,
  DialogContent,
  DialogDescription,
  DialogFooter,
  DialogHeader,
  DialogTitle,
  Input,
  Label,
  Select,
  SelectContent,
  SelectItem,
  SelectTrigger,
  SelectValue,
  Slider,
  Switch,
  Tabs,
  TabsContent,
  TabsList,
  TabsTrigger,
  ThemeProvider,
  Toaster,
  Tooltip,
  TooltipContent,
  TooltipProvider,
  TooltipTrigger,
  toast,
} from "..";

export function Gallery() {
  const [open, setOpen] = useState(false);
  const [volume, setVolume] = useState([0.4]);
  const [layout, setLayout] = useState("qwerty");
  return (
    <ThemeProvider>
      <TooltipProvider>
        <main className="grid gap-6 p-8">
          <Card>
            <CardHeader>
              <CardTitle>Controls</CardTitle>
            </CardHeader>
            <CardContent className="flex flex-wrap items-center gap-4">
              <Tooltip>
                <TooltipTrigger>
                  <Button>Start</Button>
                </TooltipTrigger>
                <TooltipContent>Begins a run</TooltipContent>
              </Tooltip>
              <Button
                variant="outline"
                onClick={() => toast.success("Saved", { description: "All good." })}
              >
                Toast
              </Button>
              <Button variant="ghost" onClick={() => setOpen(true)}>
                Dialog
              </Button>
              <Label htmlFor="name">Name</Label>
              <Input id="name" className="w-48" placeholder="Ada" />
              <Switch aria-label="Sound" defaultChecked />
              <div className="w-48">
                <Slider
                  aria-label="Volume"
                  min={0}
                  max={1}
                  step={0.05}
                  value={volume}
                  onValueChange={setVolume}
                />
              </div>
              <Select value={layout} onValueChange={setLayout}>
                <SelectTrigger className="w-48" aria-label="Layout">
                  <SelectValue />
                </SelectTrigger>
                <SelectContent>
                  <SelectItem value="qwerty">QWERTY</SelectItem>
                  <SelectItem value="dvorak">Dvorak</SelectItem>
                </SelectContent>
              </Select>
              <Tabs defaultValue="a">
                <TabsList>
                  <TabsTrigger value="a">Standings</TabsTrigger>
                  <TabsTrigger value="b">Progress</TabsTrigger>
                </TabsList>
                <TabsContent value="a">A</TabsContent>
                <TabsContent value="b">B</TabsContent>
              </Tabs>
            </CardContent>
          </Card>
        </main>
        <Dialog open={open} onOpenChange={setOpen}>
          <DialogContent>
            <DialogHeader>
              <DialogTitle>Leave the race?</DialogTitle>
              <DialogDescription>Your progress in this race is lost.</DialogDescription>
            </DialogHeader>
            <DialogFooter>
              <Button variant="ghost" onClick={() => setOpen(false)}>
                Keep racing
              </Button>
              <Button variant="destructive">Leave</Button>
            </DialogFooter>
          </DialogContent>
        </Dialog>
        <Toaster />
      </TooltipProvider>
    </ThemeProvider>
  );
}
