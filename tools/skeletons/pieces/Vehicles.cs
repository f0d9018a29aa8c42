/*
 * Builds the rigs for mowers, train carriages, stations, fairies and two sights that sway on the
 * board. Make lists one recipe for each skeleton and hands them to Pieces.Made, which runs them in
 * parallel but returns the rigs in the listed order. Mower, Station and Sight are shared recipes
 * that take a path or side, a drawing and numbers; Fairies stands alone and takes nothing.
 */
using System.Text.Json.Nodes;

namespace Velvet.Tools.Skeletons;

/// <summary>What moves over the board of the house on wheels and wings.</summary>
public sealed partial class Vehicles : Family
{
    public override string Page => "Level/Elements/vehicles";

    public override IReadOnlyList<string> Drawings => ["content/skeletons/grid"];

    /// <summary>
    /// Recipes with arguments are wrapped in lambdas so that they run only inside Made, not while
    /// this list is put together.
    /// </summary>
    public override IEnumerable<Rig> Make() => Pieces.Made(
        () => Mower("Side", "lawnmower-left", 24.3f, 66), () => Mower("Up", "lawnmower-up", 28.4f, 48), () => Mower("Down", "lawnmower-down", 28, 69),
        () => Carriage("_Head", "train-head", "train-head-up", "train-head-down"), () => Carriage("_Tail", "train-tail", "train-tail-end", "train-tail-end"),
        () => Station("_Left", "train-station-left"),
        () => Station("_Up", "train-station-up"),
        () => Station("_Right", "train-station-right"),
        () => Station("_Down", "train-station-down"),
        Fairies, () => Sight("Level/Elements/SkelLollipop", "lollipop", 4), () => Sight("Level/Elements/SkelFairyDestination", "fairy-castle", 0.6f));

    /// <summary>Its bar is drawn three fifths full; "plus" fills it within two seconds and is only wound on, never played.</summary>
    private static PieceRig Mower(string side, string drawing, float barX, float barY)
    {
        // A bar drawn at 0.6 of its length needs a scale of about 1.667 to look full, as 1.667
        // times 0.6 is 1.
        const float full = 1 / 0.6f;
        // The bar is scaled around the joint "charge", so barX and barY mark the point that stays
        // in place while it grows. The skins are Cart_1 to Cart_7, one a colour.
        var rig = Pieces.Coloured(new PieceRig("Level/Elements/SkelLawnmower" + side).Joint("charge", barX, barY), "Cart_", drawing);
        PieceMoves.Stands(rig, a => a.Breathe("base", 3, 2, 0.012f));
        return rig
            .Moves("plus", a => a.Keys("bones", "charge", "scale",
                [new JsonObject { ["time"] = 0, ["x"] = 0.02f, ["y"] = 1 }, new JsonObject { ["time"] = 2, ["x"] = Rig.Round(full), ["y"] = 1 }]))
            .Moves("collect", a =>
            {
                a.Scale("base", (0, 1, 1), (0.1f, 0.9f, 1.14f), (0.25f, 1.1f, 0.92f), (0.45f, 1, 1));
                a.Flash(0.3f);
            })
            .Moves("shake", a =>
            {
                a.Sway("body", 3, 0.3f, 4);
                a.Move("base", (0, 0, 0), (0.075f, 0, 3), (0.15f, 0, 0), (0.225f, 0, 3), (0.3f, 0, 0));
                a.Glow(0.3f);
            })
            .Moves("go", a =>
            {
                a.Scale("base", (0, 1, 1), (0.15f, 1.14f, 0.86f), (0.3f, 0.95f, 1.06f), (0.4f, 1, 1));
                // Keys 0 to 32 lie 0.05 apart and end at 1.6. Even ones are at 0 and odd ones at
                // 4, so the rattle ends at rest; it runs on "body" to leave "base" free for the
                // squash.
                a.Move("body", [.. Enumerable.Range(0, 33).Select(i => (i * 0.05f, 0f, i % 2 == 0 ? 0 : 4f))]);
            })
            .Moves("show", a => PieceMoves.Show(a, 0.7f)).Moves("flying", PieceMoves.Fly);
    }

    private static PieceRig Station(string side, string drawing) =>
        new PieceRig("Level/Elements/SkelTrainStation" + side).Joint("ramp", 50, 80).Joint("hands", 50, 26).Shown(drawing)
        .Moves("still", a => a.Rotate("hands", (0, 0), (1, -4), (2, 0)))
        .Moves("in_1", a =>
        {
            a.Breathe("base", 0.8f, 2, 0.03f);
            // The hands turn only in this movement; in_2 squashes the whole station and does not
            // key them.
            a.Spin("hands", 0.8f, -1);
        })
        .Moves("in_2", a => a.Scale("base", (0, 1, 1), (0.1f, 1.16f, 0.86f), (0.24f, 0.92f, 1.12f), (0.4f, 1, 1)));

    private static PieceRig Sight(string path, string drawing, float sway)
    {
        var rig = new PieceRig(path).Shown(drawing);
        PieceMoves.Stands(rig, a => a.Sway("base", sway, 3));
        return rig.Moves("happy", a => a.Hop("base", 20, 0.6f, 2));
    }

    private static PieceRig Fairies()
    {
        // The worried drawing is added beside the shown one so that "worried" can change to it.
        var rig = new PieceRig("Level/Elements/SkelFairy").Joint("wing-left", 38, 52).Joint("wing-right", 62, 52)
            .Joint("wand", 74, 66).Shown("fairy").Also("fairy-worried");
        // Rises twice in the given time and beats the wings meanwhile. The beats divide the time,
        // so there must be at least one.
        void Hover(Movement a, float seconds, float height, int beats)
        {
            a.Move("base", (0, 0, 0), (seconds / 4, 0, height), (seconds / 2, 0, 0), (seconds * 3 / 4, 0, height), (seconds, 0, 0));
            // Ten beats in 2.4 seconds make 21 keys, 0.12 apart. Even keys have the wing at full
            // width and odd ones at 0.68, so the last key matches the first and a repeat joins up.
            a.Scale("wing-left", [.. Enumerable.Range(0, beats * 2 + 1).Select(i => (i * seconds / beats / 2, i % 2 == 0 ? 1 : 0.68f, 1f))]);
            a.Scale("wing-right", [.. Enumerable.Range(0, beats * 2 + 1).Select(i => (i * seconds / beats / 2, i % 2 == 0 ? 1 : 0.68f, 1f))]);
        }
        PieceMoves.Stands(rig, a =>
        {
            Hover(a, 2.4f, 6, 10);
            // Takes the same 2.4 as the hover, so that wand and wings come round together.
            a.Sway("wand", 7, 2.4f);
        });
        return rig
            .Moves("idle", a =>
            {
                Hover(a, 2, 9, 10);
                a.Rotate("wand", (0, 0), (0.3f, 30), (0.6f, -24), (0.9f, 26), (1.3f, 0), (2, 0));
                a.Rotate("body", (0, 0), (0.4f, 7), (0.9f, -7), (1.4f, 0), (2, 0));
            })
            .Moves("happy", a =>
            {
                Hover(a, 1.2f, 24, 10);
                a.Spin("wand", 1.2f, 1);
                a.Scale("base", (0, 1, 1), (0.15f, 1.08f, 0.92f), (0.4f, 0.95f, 1.08f), (0.7f, 1, 1), (1.2f, 1, 1));
                a.Glow(1.2f);
            })
            .Moves("worried", a =>
            {
                // The face changes at the very start and no key changes it back within this
                // movement.
                rig.Change(a, (0, "fairy-worried"));
                Hover(a, 1.6f, 3, 10);
                a.Sway("body", 3, 1.6f, 4);
            });
    }
}
