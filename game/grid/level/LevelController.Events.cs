using Velvet.Activities;

namespace Velvet.GridCore;

/// <summary>What counts for events while a level is played.</summary>
public sealed partial class LevelController
{
    /// <summary>The colours under the names that all boards know.</summary>
    private static readonly Dictionary<ElementColor, ColorType> Colours = new()
    {
        [ElementColor.Red] = ColorType.RED,
        [ElementColor.Yellow] = ColorType.YELLOW,
        [ElementColor.Green] = ColorType.GREEN,
        [ElementColor.Blue] = ColorType.BLUE,
        [ElementColor.Purple] = ColorType.PURPLE,
    };

    /// <summary>The collector gathers a colour, and each red jelly moves the player's toy car on.</summary>
    public void OnCollectElementForCarEvent(ElementModel element, float delay)
    {
        if (!element.IsJellyOrMarkedJelly) return;
        if (Colours.TryGetValue(element.color, out var colour)) PlayerData.current?.collectorData.CollectItem(colour);
        if (element.color is not ElementColor.Red) return;
        if (ActivityManager.Instance is not { } events || !events.GetIsShowAwardsInLevel(ActivityType.ToyCarEvent)) return;
        levelLog.AddRedElementElimCount();
        if (LevelDeal.Won is not null)
        {
            ToyCarRacingActivityController.Current?.TakeHearts();
            FinaleBooks.Note();
        }
        if (events.GetUserModel<ToyCarRacingActivityUserModel>(ActivityType.ToyCarEvent) is not { carId: > 0 } race) return;
        if (currGridView?.GetElement(element) is { } view)
            EffectController.current?.ShowCollectJellyEffectForToyCarActivity(view, EffectController.CarEffect + race.carId, delay);
    }
}
