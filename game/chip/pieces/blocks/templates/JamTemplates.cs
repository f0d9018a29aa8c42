/*
 * Registers the flying jam and its splash for each tint when the module loads. Flying jam is a
 * tumbling drop with a fading tail; the splash is a tinted burst. Purple gets both a second time
 * under other names.
 */
using System.Runtime.CompilerServices;
using static Velvet.ChipCore.EffectPictures;

namespace Velvet.ChipCore;

/// <summary>Jam that flies and lands, in every colour.</summary>
internal static class JamTemplates
{
    /// <summary>
    /// The index is shared with the names and letters in ChipColours, so the order here must match
    /// theirs, and neither may be shorter than this list.
    /// </summary>
    private static readonly string[] Tints = ["F0344C", "FF8A1F", "FFC21A", "5FCB3C", "2AA2FF", "A05CF2"];

    [ModuleInitializer]
    internal static void Register()
    {
        for (var i = 0; i < Tints.Length; i++)
        {
            // Declared inside the loop, so each factory keeps its own tint when it runs later.
            var (colour, tint) = (ChipColours.Names[i].ToLowerInvariant(), Tints[i]);
            Add("JamShoot" + ChipColours.Letters[i], colour, tint);
            // Purple jam is asked for by names of its own, which say yellow.
            if (colour == "purple") Add("Eff_jam_yellow_attack", colour, tint);
            Templates.Register("Chip/GameEffect/JamSpread" + ChipColours.Letters[i], () => NewSplash(tint));
            if (colour == "purple") Templates.Register("Chip/GameEffect/Eff_jam_yellow_damage", () => NewSplash(tint));
        }
    }

    /// <summary>
    /// The name serves twice: behind the folder as the key, and alone as the object's name.
    /// </summary>
    private static void Add(string name, string colour, string tint) => Templates.Register("Chip/GameEffect/" + name, () =>
        new(name)
        {
            Acted(BlockClips.Tumble, Floating("jam-drop-" + colour)),
            new SceneObject("Tail")
            {
                new TrailRenderer
                {
                    StartWidth = 26,
                    Time = 0.22f,
                    StartColor = Color.Hex(tint),
                    EndColor = Color.Hex(tint).WithA(0),
                    SortingLayer = ChipLooks.EffectLayer,
                    SortingOrder = -3,
                },
            },
        });

    private static SceneObject NewSplash(string tint) => Acted(null, Burst("splat", tint, size: 0.8f));
}
