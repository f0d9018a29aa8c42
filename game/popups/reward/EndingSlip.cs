using Velvet.Assets;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

/// <summary>Tells of one event that has ended: what it was, the place that was reached, and what it has left.</summary>
internal static class EndingSlip
{
    private const float Width = 940, Height = 172, WidestThing = 190;

    /// <param name="notes">Of the same event, which may have ended more than once before anybody was told.</param>
    public static Part New(IReadOnlyList<EndingNote> notes)
    {
        var (title, place, places) = (notes[0].title, notes[0].place, notes[0].places);
        var words = place == 0 ? Texts.Of(title) : $"{Texts.Of(title)}: {Texts.Of("race.place", place, places)}";
        var slip = new Panel("Slip", "kit/row", At(0, 0, Width, Height)) { new Caption("Title", TextLook.Heading with { Size = 40 }, At(0, 58, Width - 60, 50), words) };
        (SceneObject Picture, string Words)[] things = [.. RewardsOf(notes), .. ThingsOf(notes)];
        var width = MathF.Min(WidestThing, (Width - 40) / things.Length);
        foreach (var (i, thing) in things.Index())
        {
            slip.Add(new SceneObject("Thing", At((i - (things.Length - 1) / 2f) * width, -26, width, Height - 60))
            {
                thing.Picture,
                new Caption("Words", TextLook.Number with { Size = 34 }, Pinned(Alignment.LowerCenter, 0, 0, width - 6, 40), thing.Words),
            });
        }
        return slip;
    }

    private static IEnumerable<(SceneObject Picture, string Words)> RewardsOf(IEnumerable<EndingNote> notes) =>
        from reward in notes.SelectMany(static note => note.rewards)
        group reward.count by reward.type into same
        select (RewardSpriteTable.NewPicture("Picture", same.Key, PicturePlace), RewardSpriteTable.TextOf(same.Key, same.Sum()));

    /// <summary>What only the home map has is known by its name, too.</summary>
    private static IEnumerable<(SceneObject Picture, string Words)> ThingsOf(IEnumerable<EndingNote> notes) =>
        from thing in notes.SelectMany(static note => note.things).Select(static code => new SystemAwardItem(code, TrackGotSource.none))
        group thing.num by (thing.type, thing.subType) into same
        let all = new SystemAwardItem(same.Key.type, same.Key.subType, same.Sum())
        let picture = new Image { Sprite = AssetUtility.CreateSystemItem(all.type, all.subType), KeepsAspect = true, TakesTouches = false }
        select (new SceneObject("Picture", PicturePlace) { picture }, $"{all.Name} {all.numToString()}");

    private static RectTransform PicturePlace => At(0, 16, 90, 90);
}
