using Velvet.Assets;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

/// <summary>Tells of one event that has ended: what it was, the place that was reached, and what it has left.</summary>
internal static class EndingSlip
{
    /// <summary>The room for all slips: its upper edge, from the middle of the place for rewards, and its height.</summary>
    private const float Top = 335, Room = 900;

    private const float Width = 940, Gap = 8, Tallest = 250, WidestThing = 230;

    /// <summary>One slip for each event, one below the other, as tall as there is room for.</summary>
    public static IEnumerable<(Part Slip, Vector2 Place)> Stack(EndingNote[] notes)
    {
        // An event may have ended more than once before anybody was told.
        EndingNote[][] events = [.. notes.GroupBy(static note => (note.title, note.place, note.places)).Select(static same => same.ToArray())];
        var step = MathF.Min(Room / events.Length, Tallest + Gap);
        var middle = MathF.Min(0, Top - events.Length * step / 2);
        return events.Select((same, i) => (New(same, step - Gap), new Vector2(0, middle + ((events.Length - 1) / 2f - i) * step)));
    }

    /// <summary>What has ended, and the place that was reached in it.</summary>
    public static string WordsOf(EndingNote note) =>
        note.place == 0 ? Texts.Of(note.title) : $"{Texts.Of(note.title)}: {Texts.Of("race.place", note.place, note.places)}";

    private static Part New(EndingNote[] notes, float height)
    {
        (SceneObject Picture, string Words)[] things = [.. RewardsOf(notes, height * 0.45f), .. ThingsOf(notes, height * 0.45f)];
        var title = things.Length == 0 ? At(0, 0, Width - 60, height * 0.28f) : Pinned(Alignment.UpperCenter, 0, -height * 0.03f, Width - 60, height * 0.28f);
        var slip = new Panel("Slip", "kit/row", At(0, 0, Width, height)) { new Caption("Title", TextLook.Heading with { Size = height / 4 }, title, WordsOf(notes[0])) };
        var width = MathF.Min(WidestThing, (Width - 40) / things.Length);
        foreach (var (i, thing) in things.Index())
        {
            slip.Add(new SceneObject("Thing", Pinned(Alignment.LowerCenter, (i - (things.Length - 1) / 2f) * width, height * 0.06f, width, height * 0.64f))
            {
                thing.Picture,
                new Caption("Words", TextLook.Number with { Size = height / 5 }, Pinned(Alignment.LowerCenter, 0, 0, width - 6, height * 0.22f), thing.Words),
            });
        }
        return slip;
    }

    private static IEnumerable<(SceneObject Picture, string Words)> RewardsOf(IEnumerable<EndingNote> notes, float size) =>
        from reward in notes.SelectMany(static note => note.rewards)
        group reward.count by reward.type into same
        select (RewardSpriteTable.NewPicture("Picture", same.Key, PlaceOfPicture(size)), RewardSpriteTable.TextOf(same.Key, same.Sum()));

    /// <summary>What only the home map has is known by its name, too.</summary>
    private static IEnumerable<(SceneObject Picture, string Words)> ThingsOf(IEnumerable<EndingNote> notes, float size) =>
        from thing in notes.SelectMany(static note => note.things).Select(static code => new SystemAwardItem(code, TrackGotSource.none))
        group thing.num by (thing.type, thing.subType) into same
        let all = new SystemAwardItem(same.Key.type, same.Key.subType, same.Sum())
        let picture = new Image { Sprite = AssetUtility.CreateSystemItem(all.type, all.subType), KeepsAspect = true, TakesTouches = false }
        select (new SceneObject("Picture", PlaceOfPicture(size)) { picture }, $"{all.Name} {all.numToString()}");

    private static RectTransform PlaceOfPicture(float size) => Pinned(Alignment.UpperCenter, 0, 0, size, size);
}
