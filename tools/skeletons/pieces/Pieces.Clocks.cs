/*
 * Builds two recipes: an alarm clock with bells that swing on their own joint, and flat digits
 * that change into one another. The Over_ movements of the clock fit together by the scale of
 * root: Over_show ends at 1.6, where Over_still, Over_+5 and Over_over begin. A change of these
 * end values must be made in all four.
 */
using static Velvet.Tools.Skeletons.Shapes;

namespace Velvet.Tools.Skeletons;

public sealed partial class Pieces
{
    private static PieceRig Clocks() => Coloured(new PieceRig("Level/Elements/SkelAlarmClock").Joint("bells", 50, 26), "AlarmClock_", "clock", "", Named(("bells", 0, 6)))
        .Moves(rig => PieceMoves.Falls(rig, PieceMoves.Rest, a => PieceMoves.Burst(a, 0.57f)))
        .Moves("show", a => PieceMoves.Show(a, 0.84f))
        .Moves("Over_show", a =>
        {
            a.Scale("root", (0, 1, 1), (0.2f, 0.9f, 0.9f), (0.55f, 1.7f, 1.7f), (0.8f, 1.55f, 1.55f), (1, 1.6f, 1.6f));
            a.Sway("body", 6, 1, 6);
            a.Sway("bells", 5, 1, 10);
        })
        .Moves("Over_still", a =>
        {
            a.Scale("root", (0, 1.6f, 1.6f), (0.5f, 1.64f, 1.64f), (1, 1.6f, 1.6f));
            a.Sway("body", 9, 1, 8);
            a.Sway("bells", 7, 1, 10);
            a.Glow(1);
        })
        .Moves("Over_+5", a =>
        {
            a.Scale("root", (0, 1.6f, 1.6f), (0.25f, 1.8f, 1.8f), (0.6f, 1, 1));
            a.Flash(0.6f, 0.3f);
        })
        .Moves("Over_over", a =>
        {
            a.Scale("root", (0, 1.6f, 1.6f), (0.2f, 1.9f, 1.9f), (0.6f, 0.02f, 0.02f));
            a.Sway("bells", 7, 0.6f, 10);
            a.Flash(0.4f, 0.2f);
        });

    /// <summary>A digit turns over into the next one. Ten has two digits, but becomes nine in a single one: it has movements of its own.</summary>
    private static PieceRig ClockDigits()
    {
        var rig = new PieceRig("Level/Elements/SkelClockDigit") { IsFlat = true }.Joint("gone", 50, 50);
        foreach (var digit in Enumerable.Range(0, 10))
        {
            // Load looks drawings up by name and skips the edit when the name is known, so each
            // digit needs a drawing name of its own.
            rig.Skin($"{digit}", $"digit-{digit}", Written($"{digit}", 50, 50, 31, "#c2185b"), like: "nothing");
            rig.Also($"gone-{digit}", All(Written($"{digit}", 50, 50, 31, "#c2185b"), Named(("gone", 0, 0))), like: "nothing");
        }
        rig.Moves("still", a => a.Scale("body", (0, 1, 1), (0.1f, 1, 1)));
        foreach (var before in Enumerable.Range(0, 11))
            foreach (var after in Enumerable.Range(0, 10))
                rig.Moves($"{before}_{after}", a =>
                {
                    // Called notes the drawing, so that Make puts it into the default skin, where
                    // movements find it by name.
                    a.Show("body", (0, rig.Called($"digit-{after}")));
                    if (before == after) return;
                    // Ten leaves as gone-0, since 10 % 10 is 0. The null at 0.25 removes the old
                    // digit just after it has faded out at 0.22.
                    a.Show("gone", (0, rig.Called($"gone-{before % 10}")), (0.25f, null));
                    a.Move("gone", (0, 0, 0), (0.25f, 0, 22));
                    a.Tint("gone", (0, "FFFFFFFF"), (0.22f, "FFFFFF00"));
                    a.Scale("body", (0, 0.5f, 0.1f), (0.12f, 0.6f, 0.3f), (0.3f, 1.25f, 1.25f), (0.45f, 1, 1));
                });
        return rig;
    }
}
