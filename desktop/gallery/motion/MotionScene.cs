/*
 * Draws a grid of graphs, one for each ease and each curve that loads, and a row of four moving
 * things below. Show builds a cell from two forms of the same easing: a function for the height of
 * the line and dot, and a change to the tween that moves the piece. PointAt turns time and height
 * into a place in the cell, so line and dot agree. Stand makes the things of the lowest row, which
 * Build then sets in motion.
 */
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>All eases and curves side by side: each as a line, with a dot that runs along it and a piece that moves by it.</summary>
[GalleryPage(PageGroup.Motion, "Motion", "icons/rocket")]
internal static class MotionScene
{
    private const int Columns = 3;
    private const float Seconds = 1.4f;
    private static readonly Vector2 Cell = new(3.45f, 2.05f);

    /// <summary>The lower left corner of a graph in its cell, and how long 1 is on both of its axes.</summary>
    private static readonly Vector2 Corner = new(-1.3f, -0.5f);
    private static readonly Vector2 Unit = new(1.5f, 0.85f);

    private static readonly string[] Curves = ["pop-in", "pop-out", "jelly", "hop"];
    private static readonly string[] Pieces = ["strawberry", "orange", "lemon", "pear", "gem", "grapes"];

    public static void Build()
    {
        SceneSetup.AddCamera(new() { Background = Stage.Cream });
        // Counts on through both loops, so the curves continue the grid right after the last ease.
        // A curve that is not found takes no number and leaves no gap.
        var number = 0;
        foreach (var ease in Enum.GetValues<Ease>()) Show(number++, ease.ToString(), t => ease.At(t), tween => tween.Ease(ease));
        foreach (var name in Curves)
            if (Resources.Load<Curve>(name) is { } curve) Show(number++, name, curve.At, tween => tween.Ease(curve));
        Hop(Stand("Sequence", "pieces/teddy", 0));
        Breathe(Stand("Clip", "icons/heart", 1));
        Tween.Shake(Stand("Shake", "icons/bell", 2).Transform, 2, 0.25f).Loop();
        var leaf = Stand("Path", "pieces/butterfly", 3).Transform;
        // The path ends at its first point, so each round joins the next without a jump.
        Tween.FollowLocal(leaf, [(-0.8f, 0, 0), (0, 0.6f, 0), (0.8f, 0, 0), (0, -0.5f, 0), (-0.8f, 0, 0)], 2.5f).Ease(Ease.Linear).Loop();
    }

    /// <summary>Squashes, jumps, and lands softly.</summary>
    private static void Hop(SceneObject item)
    {
        // The picture comes with a scale of its own, so each squash is a share of that scale and
        // not a fixed number.
        var (place, full) = (item.Transform, item.Transform.LocalScale.X);
        // Append waits for the step before, while Join stretches the body during the jump. The
        // steps take 0.2 + 0.3 + 0.25 + 0.08 + 0.3 seconds, and with the pause a round lasts 1.53.
        // It ends at height 0 and full scale, ready for the next one.
        Tween.Sequence()
            .Append(Tween.ScaleY(place, full * 0.75f, 0.2f))
            .Append(Tween.MoveLocalY(place, 1, 0.3f)).Join(Tween.ScaleY(place, full * 1.1f, 0.15f))
            .Append(Tween.MoveLocalY(place, 0, 0.25f).Ease(Ease.InQuad))
            .Append(Tween.ScaleY(place, full * 0.8f, 0.08f)).Append(Tween.ScaleY(place, full, 0.3f).Ease(Ease.OutBack))
            .Pause(0.4f).Loop();
    }

    private static void Breathe(SceneObject item)
    {
        var full = item.Transform.LocalScale.X;
        // Each key is a time and a value. Two beats peak at 0.12 and 0.37, the second one weaker,
        // and the first and last keys are equal so that the loop has no step.
        var clip = new Clip("Beat", 1) { Loops = true }
            .Scale("", (0, full), (0.12f, full * 1.2f), (0.25f, full), (0.37f, full * 1.15f), (0.55f, full), (1, full))
            .Tint("", (0, Color.White), (0.12f, Color.Hex("FFB3C8")), (0.5f, Color.White), (1, Color.White));
        item.Add(new ClipPlayer { Clips = [clip], StartsByItself = true });
    }

    /// <summary>A thing with its name in the lowest row.</summary>
    private static SceneObject Stand(string name, string picture, int column)
    {
        var stand = new SceneObject(name);
        stand.Transform.Position = new((column - 1.5f) * 2.6f, -7.3f);
        stand.Add(Stage.NewName(name, 0.36f, -1.5f));
        var item = Stage.NewPicture(picture, 1.5f);
        stand.Add(item);
        return item;
    }

    private static void Show(int number, string name, Func<float, float> height, Func<Tween, Tween> ease)
    {
        var cell = new SceneObject(name);
        // Cell 4 stands in the middle column of the second row, at x 0 and y 8.1 - 2.05 = 6.05.
        cell.Transform.Position = new((number % Columns - 1) * Cell.X, 8.1f - number / Columns * Cell.Y);
        cell.Add(Stage.NewPanel("kit/card", Cell * 0.96f));
        cell.Add(Stage.NewName(name, 0.32f, -0.74f));

        var line = new LineRenderer { InWorld = false, Width = 0.07f, Color = Color.Hex("FF8FB1"), SortingOrder = 1 };
        // Sixty steps need 61 points, so that the line includes both t = 0 and t = 1.
        for (var i = 0; i <= 60; i++) line.Points.Add(PointAt(i / 60f, height));
        cell.Add(line);

        var dot = Stage.NewPicture("effects/circle", 0.22f);
        dot.Get<SpriteRenderer>()!.Color = Palette.Berry;
        cell.Add(dot);
        // Linear, because PointAt already applies the curve to the height; another ease here would
        // bend the time axis and the dot would run unevenly.
        Tween.Run(Seconds, t => dot.Transform.LocalPosition = PointAt(t, height)).Ease(Ease.Linear).Loop().On(dot);

        var piece = Stage.NewPicture("pieces/" + Pieces[number % Pieces.Length], 0.6f);
        piece.Transform.LocalPosition = new(0.95f, Corner.Y);
        cell.Add(piece);
        // Starts at the graph's lower edge and rises by its unit height in the same Seconds as the
        // dot, so piece and dot stay level.
        ease(Tween.MoveLocalY(piece.Transform, Corner.Y + Unit.Y, Seconds)).Loop();
    }

    /// <summary>
    /// With t and height both 0.5 the point is (-1.3 + 0.75, -0.5 + 0.425) = (-0.55, -0.075). A
    /// curve that goes above 1 is drawn above 0.35, as nothing is clamped.
    /// </summary>
    private static Vector3 PointAt(float t, Func<float, float> height) => Corner + Unit * new Vector2(t, height(t));
}
