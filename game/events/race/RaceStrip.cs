/*
 * Builds the strip once, in the constructor, from the score at that moment; nothing here updates
 * it afterwards, so a new score needs a new strip.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>What the start box tells of the race: the player's car, its hearts, and the present that it drives to.</summary>
public sealed class RaceStrip : Part
{
    private const float Width = 872, Height = 172;
    private const float BarWidth = 330;
    private const float BoxSize = 0.62f;

    public RaceStrip(string name, ToyCarRacingActivityUserModel race) : base(name, At(0, 0, Width, Height))
    {
        // The first award in the list that asks for more than the player has; one that is reached
        // exactly counts as passed, and null means none is left.
        var next = race.personalAwardConfs.FirstOrDefault(award => award?.score > race.score);
        Add(new Panel("Back", "kit/tile-sky", new RectTransform().Fill()));
        Add(new Icon("Car", $"events/play-race-{race.carId}", At(-318, 8, 190, 134)));
        Add(new Caption("Words", TextLook.Words with { Size = 36, Color = Color.Hex("0D6A80") }, At(34, 38, 540, 84)) { Key = "race.invite" });
        // A score of 30 towards 120 fills a quarter; with no award left the bar is full.
        Add(new ProgressBar("Hearts", At(8, -42, BarWidth, 56), next is null ? 1 : (float)race.score / next.score));
        Add(new Icon("Heart", "board/jelly-red", At(8 - BarWidth / 2, -42, 84, 84)));
        Add(new Caption("Count", TextLook.OnBar, At(24, -42, BarWidth - 70, 52), next is null ? $"{race.score}" : $"{race.score}/{next.score}"));
        Add(new SceneObject("Present", new RectTransform { AnchoredPosition = new(352, -56), LocalScale = new(BoxSize, BoxSize, 1) })
        {
            // Past the last roadside present, the fourth box stands for the race itself.
            ToyCarGiftBoxes.NewFigure(next?.id ?? ToyCarGiftBoxes.Count),
        });
    }
}
