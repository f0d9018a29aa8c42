/*
 * Hooks the beach party into the shared activity entry: Register hands ActivityFace the calls that
 * open the main panel, report news, ask before a level is left and dress the start box. As a
 * module initializer it is run by the runtime, so no code has to call it. The checks look up
 * BeachActivityController.Current at the moment they are asked, and a missing party means no news,
 * no question, no decoration and no entry.
 */
using System.Runtime.CompilerServices;
using Velvet.Home;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>How the beach party shows itself on the maps, and in the start box of its levels.</summary>
internal static class BeachActivityFace
{
    private const float StripWidth = 872, StripHeight = 152;

    [ModuleInitializer]
    internal static void Register() => ActivityFace.Add(new(ActivityType.Summer_Event_A, "beach/icon-beach", IsLeft: true, Place: 0)
    {
        Open = static () => PopupPanelManager.Show<BeachActivityMainUI>(),
        HasNews = static () => BeachActivityController.Current is { Progress.isBeachSceneOpenCutsceneFinished: false },
        AsksToStay = static request =>
        {
            // A missing party gives null here, which is not true either, so the answer is false
            // and no prompt opens.
            if (BeachActivityController.IsOverBehindLevel || BeachActivityController.Current?.GetIsShowAwardsInLevel() != true) return false;
            PopupPanelManager.Show<SummerPromptQuitLevel>(request);
            return true;
        },
        InStartBox = static level => level.IsBeachActivityLevel() && BeachActivityController.Current is { } party ? Decorate(party) : null,
    });

    private static StartDecoration Decorate(BeachActivityController party) => new()
    {
        Strip = NewStrip(party.Progress.energyLeft),
        Above = new("Guests", At(0, 0, 0, 0)) { new Aura("Light", 0, 240), BeachSkeletons.New("host", 0, -10, 1.32f, "still").Item },
        LetsIn = LetsIn,
    };

    /// <summary>The last shovel that is left comes along, and glows.</summary>
    private static SceneObject NewStrip(int shovels)
    {
        var strip = new Panel("Shovels", "kit/tile-sky", At(0, 0, StripWidth, StripHeight));
        for (var i = 0; i < BeachActivityController.MAX_ENERGY_COUNT; i++)
        {
            // Shovels stand 108 apart from -342 on. With 3 left, places 0 and 1 are full, 2 is at
            // stake and the rest are empty; with none left, shovels - 1 is -1, so no place matches
            // and all are empty.
            var (x, isAtStake) = (-342 + i * 108, i == shovels - 1);
            if (isAtStake) strip.Add(new SceneObject("Glow", At(x, 6, 190, 190))
            {
                new Image { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("FFE36A"), TakesTouches = false },
            });
            strip.Add(new Icon($"Shovel {i + 1}", isAtStake ? "beach/shovel-stake" : i < shovels ? "beach/shovel-full" : "beach/shovel-empty",
                new() { AnchoredPosition = new(x, 8), Size = new(76, 176), LocalAngles = new(0, 0, -14) }));
        }
        strip.Add(new Caption("Words", TextLook.Words with { Size = 42, Color = Color.Hex("0D6A80") }, At(198, 4, 440, 120)) { Key = "beach.keep" });
        return strip;
    }

    /// <summary>A shovel is what a beach level costs.</summary>
    private static bool LetsIn()
    {
        if (BeachActivityController.Current is not { } party) return false;
        // Looks at the count without taking a shovel; at 0 the offer to buy opens and entry is
        // refused.
        if (party.Progress.energyLeft > 0) return true;
        PopupPanelManager.Show<BeachActivityBuyEnergyUI>();
        return false;
    }
}
