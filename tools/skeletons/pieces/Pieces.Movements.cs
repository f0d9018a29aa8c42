/*
 * Gives a rig the movements of a piece on the board, under names made of a prefix, the movement
 * and, for some, a direction. MoveOnBoard adds them, and Land, Hint, Swap, Glow and Flash fill in
 * what several of them share. The rig must already have the bones root, base, body and face, those
 * of the eyes, and slots called halo and flash.
 */
namespace Velvet.Tools.Skeletons;

public sealed partial class Pieces
{
    /// <summary>
    /// Up is positive y. In each entry one of X and Y is 0 and the other 1 or -1, on which the sums
    /// below rely.
    /// </summary>
    private static readonly (string Suffix, int X, int Y)[] Directions = [("_u", 0, 1), ("_d", 0, -1), ("_l", -1, 0), ("_r", 1, 0)];

    /// <summary>What every piece with a base, a body and eyes can do on a board; some names carry the direction of the move.</summary>
    private static void MoveOnBoard(Rig rig, string[] eyes, string prefix = "")
    {
        rig.Animation(prefix + "still", a =>
        {
            a.Breathe("base", 4.8f, 3, 0.035f);
            // The face looks round only between 2 and 3.8 seconds; the last key fills the time up
            // to the 4.8 of the breathing.
            a.Rotate("face", (0, 0), (2, 0), (2.4f, 3), (3.3f, -3), (3.8f, 0), (4.8f, 0));
        });
        rig.Animation(prefix + "appear", a =>
        {
            a.Scale("root", (0, 0.02f, 0.02f), (0.18f, 1.15f, 1.15f), (0.28f, 0.94f, 0.94f), (0.38f, 1, 1));
            a.Blink(eyes, 0.5f, 0.25f);
        });
        rig.Animation(prefix + "land", a => Land(a, eyes, 0.24f));
        rig.Animation(prefix + "hit", a =>
        {
            a.Squash("base", 0, 0.16f, 0.36f);
            a.Rotate("body", (0, 0), (0.07f, 9), (0.17f, -7), (0.27f, 3), (0.36f, 0));
            a.Scale("face", (0, 1, 1), (0.08f, 1.15f, 0.8f), (0.36f, 1, 1));
        });
        rig.Animation(prefix + "eliminate", a =>
        {
            a.Burst("root", 0.334f);
            Flash(a, 0.334f);
        });
        rig.Animation(prefix + "select", a =>
        {
            a.Hop("base", 9, 0.8f, 2);
            a.Scale("base", (0, 1.07f, 0.92f), (0.2f, 0.95f, 1.08f), (0.4f, 1.07f, 0.92f), (0.6f, 0.95f, 1.08f), (0.8f, 1.07f, 0.92f));
            Glow(a, 0.8f);
        });
        rig.Animation(prefix + "hint", a => Hint(a, 0, 0));
        rig.Animation(prefix + "shake", a => a.Sway("body", 7, 0.4f, 4));
        rig.Animation(prefix + "affected", a => a.Squash("base", 0, 0.1f));
        rig.Animation(prefix + "group", a =>
        {
            a.Scale("root", (0, 1, 1), (0.1f, 1.2f, 1.2f), (0.3f, 0.3f, 0.3f));
            Flash(a, 0.3f);
        });
        rig.Animation(prefix + "bomb", a =>
        {
            a.Scale("root", (0, 0.3f, 0.3f), (0.2f, 1.28f, 1.28f), (0.33f, 0.93f, 0.93f), (0.45f, 1, 1));
            a.Rotate("body", (0, -25), (0.2f, 10), (0.33f, -4), (0.45f, 0));
        });
        rig.Animation(prefix + "explode_color", a =>
        {
            a.Sway("body", 10, 0.5f, 4);
            a.Breathe("root", 0.5f, 2, 0.08f);
            Glow(a, 0.5f);
        });

        foreach (var (suffix, x, y) in Directions)
        {
            rig.Animation(prefix + "hint" + suffix, a => Hint(a, x, y));
            // The difference of squares is 1 for up and down and -1 for the sides: a fall down
            // makes the piece 0.93 wide and 1.08 high, one to the side 1.07 wide and 0.92 high.
            rig.Animation(prefix + "falling" + suffix, a => a.Scale("base", (0, 1, 1), (0.12f, 1 - 0.07f * (y * y - x * x), 1 + 0.08f * (y * y - x * x))));
            rig.Animation(prefix + "dropped" + suffix, a => Land(a, eyes, y != 0 ? 0.24f : 0.12f));
            // The two differ only in size: move0 swells to 1.16, move1 shrinks to 0.88. Neither
            // shifts the piece.
            rig.Animation(prefix + "move0" + suffix, a => Swap(a, x, y, 1.16f));
            rig.Animation(prefix + "move1" + suffix, a => Swap(a, x, y, 0.88f));
            rig.Animation(prefix + "move3" + suffix, a =>
            {
                // Runs 22 towards the direction, springs back 6 beyond the start and rests. The
                // body is pressed to 0.82 along the way it goes and keeps its size across it.
                a.Move("root", (0, 0, 0), (0.1f, x * 22, y * 22), (0.22f, x * -6, y * -6), (0.32f, 0, 0));
                a.Scale("body", (0, 1, 1), (0.1f, 1 - 0.18f * x * x, 1 - 0.18f * y * y), (0.22f, 1.05f, 1.05f), (0.32f, 1, 1));
            });
            // The switch binds tighter than the plus, so it replaces only the suffix: up becomes
            // Cart_suck_x, and right falls to the last case, Cart_suck_z.
            rig.Animation(prefix + "Cart_suck" + suffix switch { "_u" => "_x", "_d" => "_s", "_l" => "_y", _ => "_z" }, a =>
            {
                a.Move("root", (0, 0, 0), (0.1f, x * -10, y * -10), (0.35f, x * Cell, y * Cell));
                a.Scale("root", (0, 1, 1), (0.1f, 1.1f, 1.1f), (0.35f, 0.2f, 0.2f));
            });
        }
    }

    private static void Land(Movement a, string[] eyes, float amount)
    {
        a.Squash("base", 0, amount, 0.45f);
        foreach (var eye in eyes) a.Scale(eye, (0, 1, 1), (0.09f, 1.15f, 0.25f), (0.25f, 1, 1), (0.45f, 1, 1));
    }

    private static void Hint(Movement a, int x, int y)
    {
        // With a direction the piece leans 14 that way twice; with 0, 0 it would stand still, so
        // it hops 8 up instead. The rest until 1.5 parts one hint from the next.
        a.Move("base", (0, 0, 0), (0.2f, x * 14, y * 14 + (x == 0 && y == 0 ? 8 : 0)), (0.4f, 0, 0), (0.6f, x * 14, y * 14 + (x == 0 && y == 0 ? 8 : 0)), (0.8f, 0, 0), (1.5f, 0, 0));
        a.Scale("base", (0, 1.05f, 0.94f), (0.2f, 0.97f, 1.05f), (0.4f, 1.05f, 0.94f), (0.6f, 0.97f, 1.05f), (0.8f, 1.05f, 0.94f), (1, 1, 1), (1.4f, 1, 1), (1.5f, 1.05f, 0.94f));
        Glow(a, 1.5f);
    }

    private static void Swap(Movement a, int x, int y, float size)
    {
        a.Scale("root", (0, 1, 1), (0.12f, size, size), (0.27f, 1, 1));
        // Stretches the body along the move. Where it hangs below root the scales multiply:
        // move0_l is 1.16 * 1.08, about 1.25 wide, and 1.16 high.
        a.Scale("body", (0, 1, 1), (0.12f, 1 + 0.08f * x * x, 1 + 0.08f * y * y), (0.27f, 1, 1));
    }

    private static void Glow(Movement a, float seconds)
    {
        a.Show("halo", (0, "halo"));
        // Starts and ends at the same faint alpha of 20, so it can repeat without a jump.
        a.Tint("halo", (0, "FFFFFF20"), (seconds / 2, "FFFFFFB0"), (seconds, "FFFFFF20"));
    }

    private static void Flash(Movement a, float seconds)
    {
        a.Show("flash", (0, "flash"));
        // Brightest at 0.4 of the time, for 0.3 seconds at 0.12, and still partly lit at the end,
        // at alpha 60.
        a.Tint("flash", (0, "FFFFFF00"), (seconds * 0.4f, "FFFFFFFF"), (seconds, "FFFFFF60"));
    }
}
