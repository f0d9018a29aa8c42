/*
 * Registers one template for each row of the size table when the module loads, so the names can be
 * looked up without anyone calling this class. What is registered is a factory, which builds a
 * fresh gingerman on each call. The number of rows sets both the height of the body and the size
 * of the light.
 */
using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>Gingermen below the board, from two cells to thirty-two. They are drawn upright.</summary>
internal static class GingermanTemplates
{
    /// <summary>
    /// Rows counts cells of height. The light grows with it: 0.3 * 2 = 0.6 for the smallest, 0.3 *
    /// 8 = 2.4 for the largest.
    /// </summary>
    private static readonly (string Name, string Picture, int Rows)[] Sizes =
    [
        ("Eff_Saveginger_21", "gingerman-1x2", 2),
        ("Eff_Saveginger_42", "gingerman-2x4", 4),
        ("Eff_Saveginger_63", "gingerman-3x6", 6),
        ("Eff_Saveginger_84", "gingerman-4x8", 8),
    ];

    /// <summary>The light that he comes out into, off until then.</summary>
    public const string LightName = "Light";

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var (name, picture, rows) in Sizes)
        {
            Templates.Register(ContentAssistant.Folder + name, () => new("Gingerman")
            {
                new AnimationGingermanUnderTile(),
                new ThrownCollectGinger(),
                new SceneObject("Look")
                {
                    new LookAnimator(),
                    new SceneObject("Body")
                    {
                        new SpriteRenderer
                        {
                            Sprite = Resources.Picture("chip/" + picture),
                            Height = rows * BoardManager.slotoffset,
                            SortingOrder = ChipLooks.RockCandyOrder - 5,
                        },
                    },
                },
                NewLight(0.3f * rows),
            });
        }
    }

    private static SceneObject NewLight(float size)
    {
        // Its order is five below the body's, so the light shines from behind him.
        var light = EffectPictures.Burst("rescue", "FFFFFF", size: size, order: ChipLooks.RockCandyOrder - 10);
        (light.Name, light.Active) = (LightName, false);
        return light;
    }
}
