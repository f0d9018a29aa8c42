/*
 * Builds the recipe of the bombs: joints first, then the skins, then the shared movements of
 * PieceMoves, and last the movements that only bombs have. Joints must come before skins, because
 * a drawing is loaded with the joint names known at that moment. Own movements come last because
 * Moves replaces an earlier one of the same name.
 */
using static Velvet.Tools.Skeletons.Shapes;

namespace Velvet.Tools.Skeletons;

public sealed partial class Pieces
{
    private static PieceRig Bombs()
    {
        var spark = (Name: "spark", From: 9, To: 12);
        var ring = Named(("ring", 0, 6));
        // The ring hangs on root, not on body, so neither the breathing of base nor the sway of
        // body reaches it.
        var rig = new PieceRig("Level/Elements/SkelNewBomb").Joint("ring", 50, 50, on: "root").Joint("swirl", 50, 50).Joint("spark", 84, 16).Joint("glint", 79, 22)
            .Skin("brick0_heng", "bomb-row")
            .Skin("brick0_shu", "bomb-column")
            .Skin("bomb_square", "bomb-square", Named(spark))
            .Skin("bomb_cross", "bomb-cross")
            .Skin("brick_color", "bomb-colour", Named(("swirl", 3, 3), ("glint", 9, 9)))
            .Skin("bomb_eight", "bomb-eight")
            .Skin("brick0_heng_cai", "bomb-row-rainbow", ring)
            .Skin("brick0_shu_cai", "bomb-column-rainbow", ring)
            .Skin("bomb_square_cai", "bomb-square-rainbow", All(NamedWithin(7, spark), ring))
            .Skin("bomb_cross_cai", "bomb-cross-rainbow", ring);
        Coloured(rig, "bomb_dye_", "bomb-dye");
        PieceMoves.Falls(rig);
        PieceMoves.Hints(rig, "Bomb_");
        PieceMoves.Travels(rig, "Bomb_");
        return rig
            .Moves("Bomb_still", a =>
            {
                a.Breathe("base", 3, 2, 0.035f);
                a.Spin("swirl", 3, 1);
                a.Spin("ring", 3, -1);
                a.Spin("spark", 3, 2);
                // Thirteen keys, 0.25 apart, run from 0 to 3 seconds: 0.82 on even ones, 1.22 on
                // odd ones. Key 12 is even like key 0, so the movement repeats without a jump.
                a.Scale("spark", [.. Enumerable.Range(0, 13).Select(i => (i * 0.25f, i % 2 == 0 ? 0.82f : 1.22f, i % 2 == 0 ? 0.82f : 1.22f))]);
                a.Scale(
                    "glint",
                    (0, 0.2f, 0.2f),
                    (0.3f, 1.15f, 1.15f),
                    (0.6f, 0.2f, 0.2f),
                    (1.5f, 0.2f, 0.2f),
                    (1.8f, 1.15f, 1.15f),
                    (2.1f, 0.2f, 0.2f),
                    (3, 0.2f, 0.2f));
                a.Sway("body", 3, 3);
            })
            .Moves("explode_square_2", a =>
            {
                a.Breathe("root", 0.3f, 2, 0.12f);
                a.Sway("body", 5, 0.3f, 2);
                a.Glow(0.3f);
            });
    }
}
