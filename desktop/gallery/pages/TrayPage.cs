/*
 * Opens level 1 for a trial player who has two of each booster, and lays a line of counters over
 * it. The player's data is filled before the level is built. Counters then rewrites its label in
 * every frame from the fields of the running GameMain.
 */
using Velvet.ChipCore;
using Velvet.Desktop.Staging;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A level of chips, with the counters that the level waits for: at rest all of them are 0.</summary>
[GalleryPage(PageGroup.Screens, "Tray", "icons/burst")]
internal static class TrayPage
{
    private const int Level = 1;

    public static void Build()
    {
        // All boosters are open to this player.
        var boosters = TrialPlayer.Begin().match3Data;
        // This is how far the player has come, not the level that is played, which is the constant
        // above.
        boosters.level = 30;
        foreach (var booster in Enum.GetValues<BoosterType>()) boosters.AddIngameBooster(booster, 2);
        ChipStage.BuildScene(Level);
        var words = new Caption("Counters", TextLook.Words with { Size = 30, Color = Color.White }, Pinned(Alignment.LowerCenter, 0, 6, 1040, 44));
        words.Add(new Counters(words.Label));
        _ = new SceneObject("Over the level", new RectTransform()) { new Canvas { Place = CanvasPlace.OverAll, SortingOrder = 50 }, words };
    }

    private sealed class Counters(Label label) : Component
    {
        protected override void OnFrame()
        {
            // While there is no level, the label keeps its text.
            if (GameMain.main is not { } level || level == null) return;
            // "flying" is the sum of two counters, thrown items and thrown moves, so it is 0 only
            // when both are, as long as neither goes below 0.
            label.Text =
                $"moving {level.animate}  matching {level.matching}  falling {level.gravity}  rolling {level.rolling}  milk {level.fillingMilkEffectCount}  "
                + $"flying {level.throwingCollectItemCount + level.throwingMoveEffectCount}  jam {level.SpewingCandyFactoryCount}";
        }
    }
}
