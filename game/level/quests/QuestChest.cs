/*
 * Lays two pictures and two badges with the same number over each other, and Show switches between
 * them. The chest decides nothing itself: its owner passes in the state and attaches the click to
 * Button.
 */
using Velvet.Shop;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>A chest over the track, for so many finished quests. Light leaks out of it while it can be opened.</summary>
public sealed class QuestChest : Part
{
    private readonly SceneObject closed, ready;
    private readonly Badge reached, missing;

    /// <summary>
    /// The number of quests is only lettering here; whether it is reached comes through Show.
    /// </summary>
    public QuestChest(string name, [Names<Sprite>] string picture, [Names<Sprite>] string openPicture, int quests, RectTransform place) : base(name, place)
    {
        closed = new Icon("Closed", picture, new RectTransform().Fill());
        ready = new Icon("Ready", openPicture, new RectTransform().Fill()) { new Breathing() };
        reached = new("Reached", Tint.Green, Pinned(Alignment.LowerCenter, 0, -64, 72, 72), $"{quests}");
        missing = new("Missing", Tint.Purple, Pinned(Alignment.LowerCenter, 0, -64, 72, 72), $"{quests}");
        Add(new Hitbox());
        Add(Button);
        Add(new TouchFeel());
        foreach (var part in new SceneObject[] { closed, ready, reached, missing }) Add(part);
    }

    public Button Button { get; } = new();

    /// <summary>
    /// Once opened, neither picture is active and only the badge remains. A chest that is not
    /// reached shows the closed picture, the purple badge and a button that cannot be used.
    /// </summary>
    public void Show(bool isReached, bool canOpen, bool isOpened)
    {
        (ready.Active, closed.Active) = (canOpen, !canOpen && !isOpened);
        (reached.Item.Active, missing.Item.Active) = (isReached, !isReached);
        Button.CanBeUsed = canOpen;
    }
}
