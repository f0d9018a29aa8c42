/*
 * Decorates the map's Play button with a picture that follows the player's car, looked up anew
 * whenever Picture is read.
 */
using JxCore;

namespace Velvet.Activities;

/// <summary>The player's car on the map's Play button.</summary>
public sealed class ToyCarRacingActivityLvBtnDeco : ActivityMapPlayBtnDeco
{
    [Names<Sprite>]
    private static readonly string[] Pictures = ["events/play-race-1", "events/play-race-2", "events/play-race-3", "events/play-race-4", "events/play-race-5"];

    public static ToyCarRacingActivityLvBtnDeco? Instance => SingleObject.Get<ToyCarRacingActivityLvBtnDeco>();

    /// <summary>
    /// Car ids count from 1 and the array from 0, so car 5 takes index 4. Without a race, or with
    /// carId still 0, the result is the first picture.
    /// </summary>
    public static string Picture => Pictures[Math.Clamp(ToyCarRacingActivityController.Current?.Progress.carId ?? 1, 1, Pictures.Length) - 1];

    protected override RectTransform Place => new() { Anchor = new(1, 1), Pivot = new(0.5f, 0), Size = new(178, 126), AnchoredPosition = new(-285, -26) };

    public override ActivityType GetActivityType() => ActivityType.ToyCarEvent;

    public override string GetAssetPath() => Picture;
}
