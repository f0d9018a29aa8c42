using Dressup;
using static VelvetEngine.RectTransform;

namespace Story;

/// <summary>What things of a story have in common: a card for their words, and answers below it.</summary>
internal static class ThingTemplate
{
    private const float LetterTime = 0.015f;

    public static SceneObject NewScene() => new("Scene", new RectTransform().Fill());

    public static (Panel Card, StoryLines Text) NewCard()
    {
        var words = new Caption("Text", TextLook.Words with { Size = 56, Color = Palette.Plum }, new RectTransform().Fill(50, 30, 50, 30));
        words.Label.IsRich = true;
        var lines = new StoryLines { Label = words.Label, Interval = LetterTime, directObj = StoryStage.NewSign(10, -242) };
        var card = new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 302, 940, 300)) { words, lines.directObj, lines, new Jump() };
        card.Item.Active = lines.directObj.Item.Active = false;
        return (card, lines);
    }

    /// <summary>The parts of a thing below one another.</summary>
    public static SceneObject Join(string name, AnimatorItemHandler thing)
    {
        var whole = new SceneObject(name, new RectTransform().Fill()) { thing, thing.Scene };
        if (thing.Card is not null) whole.Add(thing.Card);
        if (thing.buttonHolder is not null) whole.Add(thing.buttonHolder);
        return whole;
    }
}
