/*
 * Gives rigs their movements under the names that a board piece goes by. Falls covers a piece that
 * is swapped and falls: it calls Stands for what happens on the cell, adds its own, and ends with
 * Hints, Travels and the pull into a cart. Names are put together from prefix, movement and
 * direction suffix. Root carries place and overall size, base the squashing, body the tilting and
 * face its own small turns, so that several can run at once. Step, Glow and Flash extend Movement
 * for use by other rigs too.
 */
namespace Velvet.Tools.Skeletons;

/// <summary>What pieces do on a board: some names carry the direction of the move, and some kinds have a prefix of their own.</summary>
internal static class PieceMoves
{
    /// <summary>Seconds in which a balloon, and what holds it, rises by a cell.</summary>
    public const float Rise = 0.7f;

    private const float Cell = PieceDrawing.Cell;

    /// <summary>
    /// Here y counts upwards, unlike in svg: "_u" is +1. Offsets are these numbers times a
    /// distance.
    /// </summary>
    private static readonly (string Suffix, int X, int Y)[] Directions = [("_u", 0, 1), ("_d", 0, -1), ("_l", -1, 0), ("_r", 1, 0)];

    private static readonly (string Suffix, int X, int Y)[] Diagonals = [("_lu", -1, 1), ("_ru", 1, 1), ("_ld", -1, -1), ("_rd", 1, -1)];

    /// <summary>Everything that a piece does that is swapped and falls.</summary>
    public static void Falls(PieceRig rig) => Falls(rig, Rest);

    /// <summary>The same for those that rest, and perhaps go, in a way of their own.</summary>
    public static void Falls(PieceRig rig, Action<Movement> rest, Action<Movement>? leave = null)
    {
        // A leave of null is passed on as it is; Stands then puts a burst in its place.
        Stands(rig, rest, leave);
        rig.Moves("select", a =>
        {
            a.Hop("base", 9, 0.8f, 2);
            // Two rounds of 0.4 seconds that end as they began, so the movement can repeat without
            // a jump.
            a.Scale("base", (0, 1.07f, 0.92f), (0.2f, 0.95f, 1.08f), (0.4f, 1.07f, 0.92f), (0.6f, 0.95f, 1.08f), (0.8f, 1.07f, 0.92f));
            a.Glow(0.8f);
        });
        rig.Moves("land", Land);
        rig.Moves("group", a =>
        {
            a.Scale("root", (0, 1, 1), (0.1f, 1.2f, 1.2f), (0.3f, 0.3f, 0.3f));
            a.Flash(0.3f);
        });
        rig.Moves("bomb", a =>
        {
            a.Scale("root", (0, 0.3f, 0.3f), (0.2f, 1.28f, 1.28f), (0.33f, 0.93f, 0.93f), (0.45f, 1, 1));
            a.Rotate("body", (0, -25), (0.2f, 10), (0.33f, -4), (0.45f, 0));
            // Brightest at a tenth of the time, 0.045 seconds in, while the piece is still small
            // and tilted.
            a.Flash(0.45f, 0.1f);
        });
        rig.Moves("explode", a => Burst(a, 0.4f));
        rig.Moves("explode_color", a =>
        {
            a.Sway("body", 10, 0.5f, 4);
            a.Breathe("root", 0.5f, 2, 0.08f);
            a.Glow(0.5f);
        });
        rig.Moves("change", a =>
        {
            a.Scale("root", (0, 0.2f, 1.1f), (0.14f, 1.18f, 0.94f), (0.26f, 0.95f, 1.04f), (0.36f, 1, 1));
            a.Flash(0.36f, 0.05f);
        });
        rig.Moves("arrived", a =>
        {
            a.Scale("base", (0, 0.4f, 0.4f), (0.1f, 1.25f, 0.8f), (0.22f, 0.92f, 1.12f), (0.34f, 1.04f, 0.97f), (0.45f, 1, 1));
            a.Flash(0.3f, 0.05f);
        });
        Hints(rig);
        Travels(rig);
        // The cart's names have letters of their own, and "_r" falls to the last case. The piece
        // first backs off by 10 units, then goes a whole cell: for "_l" to +10, then to -164,
        // shrinking to a fifth.
        foreach (var (suffix, x, y) in Directions)
            rig.Moves("Cart_suck" + suffix switch { "_u" => "_x", "_d" => "_s", "_l" => "_y", _ => "_z" }, a =>
            {
                a.Move("root", (0, 0, 0), (0.1f, x * -10, y * -10), (0.35f, x * Cell, y * Cell));
                a.Scale("root", (0, 1, 1), (0.1f, 1.1f, 1.1f), (0.35f, 0.2f, 0.2f));
            });
    }

    /// <summary>Everything that a piece does that stays on its cell. Those that fall do it, too.</summary>
    public static void Stands(PieceRig rig) => Stands(rig, Rest);

    public static void Stands(PieceRig rig, Action<Movement> rest, Action<Movement>? leave = null)
    {
        rig.Moves("still", rest);
        rig.Moves("appear", a => a.Scale("root", (0, 0.02f, 0.02f), (0.18f, 1.15f, 1.15f), (0.28f, 0.94f, 0.94f), (0.38f, 1, 1)));
        rig.Moves("hit", Hit);
        rig.Moves("click", Click);
        rig.Moves("affected", a => a.Squash("base", 0, 0.07f));
        rig.Moves("shake", a => a.Sway("body", 6, 0.4f, 4));
        // Without a leave of its own, a piece bursts.
        rig.Moves("eliminate", leave ?? (a => Burst(a, 0.334f)));
    }

    /// <summary>Swapped, falling and landing.</summary>
    public static void Travels(PieceRig rig, string prefix = "")
    {
        // With a prefix this adds only falling and dropped, eight movements in all. Without one
        // there are 32, as swaps, pushes and steps join them.
        foreach (var (suffix, x, y) in Directions)
        {
            // The difference is 1 for up and down and -1 for sideways, so the piece stretches
            // along its way: 0.93 by 1.08 when falling, 1.07 by 0.92 when sliding. It ends
            // stretched.
            rig.Moves($"{prefix}falling{suffix}", a => a.Scale("base", (0, 1, 1), (0.12f, 1 - 0.07f * (y * y - x * x), 1 + 0.08f * (y * y - x * x))));
            rig.Moves($"{prefix}dropped{suffix}", a => Land(a, y != 0 ? 0.22f : 0.12f));
            if (prefix != "") continue;
            rig.Moves("move0" + suffix, a => Swap(a, x, y, 1.16f));
            rig.Moves("move3" + suffix, a =>
            {
                // A push that comes to nothing: 22 units out, 6 beyond the start on the way back,
                // then home. Squaring drops the sign, so left and right both squeeze the width to
                // 0.82 and leave the height alone.
                a.Move("root", (0, 0, 0), (0.1f, x * 22, y * 22), (0.22f, x * -6, y * -6), (0.32f, 0, 0));
                a.Scale("body", (0, 1, 1), (0.1f, 1 - 0.18f * x * x, 1 - 0.18f * y * y), (0.22f, 1.05f, 1.05f), (0.32f, 1, 1));
            });
        }
        if (prefix != "") return;
        foreach (var (suffix, x, y) in Directions.Concat(Diagonals))
        {
            // The counterpart of move0: this one shrinks to 0.88 halfway where that one swells to
            // 1.16, and it also goes diagonally.
            rig.Moves("move1" + suffix, a => Swap(a, x, y, 0.88f));
            rig.Moves("move2" + suffix, a => a.Step(x, y, Rise));
        }
    }

    public static void Hints(PieceRig rig, string prefix = "")
    {
        rig.Moves(prefix + "hint", a => Hint(a, 0, 0));
        foreach (var (suffix, x, y) in Directions.Concat(Diagonals)) rig.Moves($"{prefix}hint{suffix}", a => Hint(a, x, y));
    }

    /// <summary>Breathes and looks about.</summary>
    public static void Rest(Movement a)
    {
        a.Breathe("base", 4.8f, 3, 0.03f);
        // The face stays still for two seconds, then looks to either side. All the keys close at
        // 4.8, the length of the breathing, so change them together.
        a.Rotate("face", (0, 0), (2, 0), (2.4f, 3), (3.3f, -3), (3.8f, 0), (4.8f, 0));
        a.Move("face", (0, 0, 0), (2, 0, 0), (2.4f, 5, 1), (3.3f, -5, 1), (3.8f, 0, 0), (4.8f, 0, 0));
    }

    /// <summary>
    /// Needed beside the one with an amount: Moves takes an action of one argument, and a method
    /// with an optional second one would not fit.
    /// </summary>
    public static void Land(Movement a) => Land(a, 0.22f);

    public static void Click(Movement a)
    {
        a.Squash("base", 0, 0.14f, 0.4f);
        a.Rotate("body", (0, 0), (0.08f, 6), (0.18f, -5), (0.28f, 2), (0.4f, 0));
    }

    /// <summary>Shakes by four degrees and shines up for a moment.</summary>
    public static void Hit(Movement a)
    {
        a.Squash("base", 0, 0.1f, 0.36f);
        Shudder(a, 0.36f);
        a.Flash(0.24f);
    }

    /// <summary>
    /// Keys are shares of the length, with swings of 4, -4, 3, -2 and 0 degrees; at 0.36 seconds
    /// the first peak comes at 0.054.
    /// </summary>
    public static void Shudder(Movement a, float seconds) =>
        a.Rotate("body", (0, 0), (seconds * 0.15f, 4), (seconds * 0.35f, -4), (seconds * 0.55f, 3), (seconds * 0.75f, -2), (seconds, 0));

    /// <summary>Swells, shines and is gone.</summary>
    public static void Burst(Movement a, float seconds)
    {
        // This is Movement's own Burst, on the root; the method here adds the flash for the same
        // time.
        a.Burst("root", seconds);
        a.Flash(seconds);
    }

    /// <summary>Comes forward before it flies to its goal.</summary>
    public static void Show(Movement a, float seconds)
    {
        // Ends at 1.24, not at 1, so the piece is still enlarged when the movement is over, while
        // the tilt is back at 0.
        a.Scale("root", (0, 1, 1), (seconds * 0.15f, 0.86f, 0.86f), (seconds * 0.5f, 1.34f, 1.34f), (seconds * 0.7f, 1.2f, 1.2f), (seconds, 1.24f, 1.24f));
        a.Rotate("body", (0, 0), (seconds * 0.3f, -9), (seconds * 0.6f, 8), (seconds * 0.8f, -4), (seconds, 0));
        a.Glow(seconds);
    }

    /// <summary>Turns a little to both sides while it flies.</summary>
    public static void Fly(Movement a)
    {
        a.Sway("body", 9, 0.9f);
        a.Glow(0.9f);
    }

    private static void Land(Movement a, float amount)
    {
        a.Squash("base", 0, amount, 0.45f);
        // The face is pressed by a fixed measure, whatever the amount, and recovers by 0.25,
        // before the rest of the piece.
        a.Scale("face", (0, 1, 1), (0.09f, 1.06f, 0.82f), (0.25f, 1, 1), (0.45f, 1, 1));
    }

    private static void Hint(Movement a, int x, int y)
    {
        // A hint without direction would not move at all, so it bobs up by 8 units; the others
        // lean 14 towards their side.
        var lift = x == 0 && y == 0 ? 8 : 0;
        a.Move("base", (0, 0, 0), (0.2f, x * 14, y * 14 + lift), (0.4f, 0, 0), (0.6f, x * 14, y * 14 + lift), (0.8f, 0, 0), (1.5f, 0, 0));
        // Starts and ends on the same squashed shape, with a pause at 1 between, so that repeats
        // join up.
        a.Scale(
            "base",
            (0, 1.05f, 0.94f),
            (0.2f, 0.97f, 1.05f),
            (0.4f, 1.05f, 0.94f),
            (0.6f, 0.97f, 1.05f),
            (0.8f, 1.05f, 0.94f),
            (1, 1, 1),
            (1.4f, 1, 1),
            (1.5f, 1.05f, 0.94f));
        a.Glow(1.5f);
    }

    /// <summary>Goes to a neighbouring cell, in the time that the board leaves for it.</summary>
    public static void Swap(Movement a, int x, int y, float size)
    {
        const float Time = 0.167f;
        // Step eases along t * t * (3 - 2 * t) in five equal spans: a cell of 164 is covered to
        // 17, 58, 106, 147 and 164 units.
        a.Step(x, y, Time);
        a.Scale("root", (0, 1, 1), (Time / 2, size, size), (Time, 1, 1));
        // The stretch sits on the body because the root already carries the size. Sideways gives
        // 1.08 by 1, a diagonal 1.08 both ways.
        a.Scale("body", (0, 1, 1), (Time / 2, 1 + 0.08f * x * x, 1 + 0.08f * y * y), (Time, 1, 1));
    }

    /// <summary>Moves on by a cell, gently at both ends.</summary>
    public static void Step(this Movement a, int x, int y, float seconds) =>
        a.Move("root", [.. new[] { 0, 0.2f, 0.4f, 0.6f, 0.8f, 1 }.Select(t => (t * seconds, x * Cell * t * t * (3 - 2 * t), y * Cell * t * t * (3 - 2 * t)))]);

    /// <summary>Light behind a piece swells and sinks.</summary>
    public static void Glow(this Movement a, float seconds)
    {
        // The halo is shown and not taken away again; it ends as faint as it began, which lets the
        // movement repeat.
        a.Show("halo", (0, "halo"));
        a.Tint("halo", (0, "FFFFFF20"), (seconds / 2, "FFFFFFB0"), (seconds, "FFFFFF20"));
    }

    /// <summary>A piece shines up; brightest at a part of the time.</summary>
    public static void Flash(this Movement a, float seconds, float at = 0.4f)
    {
        // Taken away at the end, when it is already clear. The brightest moment must lie between 0
        // and 1 to keep the keys in order.
        a.Show("flash", (0, "flash"), (seconds, null));
        a.Tint("flash", (0, "FFFFFF00"), (seconds * at, "FFFFFFFF"), (seconds, "FFFFFF00"));
    }
}
