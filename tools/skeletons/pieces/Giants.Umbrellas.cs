using static Velvet.Tools.Skeletons.Shapes;

namespace Velvet.Tools.Skeletons;

public sealed partial class Giants
{
    /// <summary>
    /// An umbrella takes a colour from each neighbour that bursts. Its kinds differ in what they want; for each colour there is a slot for
    /// what it has got and one for what it is just getting, which the view fills.
    /// </summary>
    private static PieceRig Umbrellas()
    {
        (string Drawing, int Colours)[] kinds = [("umbrella-0", 5), ("umbrella-1", 5), ("umbrella-2", 6), ("umbrella-3", 6), ("umbrella-4", 7), ("umbrella-base", 7)];
        var rig = new PieceRig("Level/Elements/SkelUmbrella", 2, 2);
        foreach (var (kind, (drawing, _)) in kinds.Index()) rig.Skin($"umbrella_{kind}", drawing, Without("got"));
        rig.Also(made =>
        {
            made.Bone("fresh", "body", 100, 75);
            foreach (var colours in new[] { 5, 6, 7 })
                foreach (var colour in Enumerable.Range(1, 7))
                {
                    made.Slot($"yusan{colours}_{colour}s", "body", null);
                    made.Slot($"yusan{colours}_{colour}", "fresh", null);
                }
            foreach (var (kind, (drawing, colours)) in kinds.Index())
            {
                string[] got = [.. Pieces.Colours.Select(colour => $"got-{colour}")];
                var panels = PieceDrawing.Load(drawing + "-got", got, hasShadow: false, like: drawing).Layers;
                foreach (var (i, colour) in got.Index().Where(panel => panels.ContainsKey(panel.Item)))
                    foreach (var end in new[] { "", "s" })
                        made.Skin($"umbrella_{kind}").Region($"yusan{colours}_{i + 1}{end}", panels[colour], $"yusan{colours}_{i + 1}");
            }
        });
        return rig
            .Moves("still", a => a.Sway("base", 1.4f, 4))
            .Moves("click", a => a.Sway("base", 5, 0.8f, 2))
            .Moves("affected", a => a.Rotate("base", (0, 0), (0.12f, 3), (0.34f, -2.4f), (0.6f, 1), (0.867f, 0)))
            .Moves("shake", a => a.Sway("body", 3, 0.4f, 4))
            .Moves("strike", a =>
            {
                a.Scale("fresh", (0, 0.2f, 0.2f), (0.2f, 1.35f, 1.35f), (0.4f, 0.95f, 0.95f), (0.55f, 1, 1));
                a.Scale("base", (0, 1, 1), (0.12f, 1.05f, 0.94f), (0.3f, 0.97f, 1.05f), (0.5f, 1, 1));
                a.Rotate("base", (0, 0), (0.2f, 4), (0.45f, -3), (0.7f, 1.5f), (1.14f, 0));
                a.Glow(1.14f);
            })
            .Moves("eliminate", a =>
            {
                a.Move("root", (0, 0, 0), (0.5f, 0, 40), (1.2f, 0, 60), (2.4f, 0, 64), (2.88f, 0, 70));
                a.Scale("root", (0, 1, 1), (0.5f, 1.25f, 1.25f), (2.4f, 1.3f, 1.3f), (2.6f, 1.5f, 1.5f), (2.88f, 0.02f, 0.02f));
                // It twirls: seen from the side, a turn is a narrow moment.
                a.Scale("body", [.. Enumerable.Range(0, 21).Select(i => (0.4f + i * 0.1f, i % 2 == 0 ? 1 : 0.72f, 1f)).Prepend((0, 1, 1))]);
                a.Glow(2.88f);
            })
            .Moves("fly", a =>
            {
                // It takes off in the middle of its twirl, as high and large as it is then.
                a.Move("root", (0, 0, 61), (0.6f, 0, 0), (2.4f, 0, 0));
                a.Scale("root", (0, 1.27f, 1.27f), (0.6f, 1, 1), (2.4f, 1, 1));
                a.Scale("body", (0, 0.9f, 1), (0.06f, 0.72f, 1), (0.16f, 1, 1), (0.28f, 0.78f, 1), (0.44f, 1, 1), (2.4f, 1, 1));
                a.Sway("base", 10, 2.4f, 2);
            });
    }
}
