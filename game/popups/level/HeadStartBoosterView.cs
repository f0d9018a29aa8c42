/*
 * Draws one booster as a picture button with a set of badges, of which a state shows one. The
 * public state methods end in Show, which turns the given badge on and the others off and sets the
 * button's look anew, so a call replaces the state before it. The constructor chooses no state, so
 * the owner has to set one. No state turns the button off: what a press means is up to whoever
 * listens to Clicked.
 */
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

/// <summary>A booster to take along: locked, endless, chosen, owned, or to be bought.</summary>
public sealed class HeadStartBoosterView : Part
{
    private readonly PushButton button;
    private readonly Badge countText = new("Count", Tint.Green, Pinned(Alignment.UpperRight, 10, 10, 76, 76));
    private readonly Icon tickButton = new("Tick", "kit/mark-on", Pinned(Alignment.UpperRight, 10, 10, 76, 76));
    private readonly Icon lockedObject = new("Lock", "icons/lock", Pinned(Alignment.UpperRight, 10, 10, 84, 84));
    private readonly Icon infinityObject = new("Endless", "icons/stopwatch", Pinned(Alignment.UpperRight, 10, 10, 84, 84));
    private readonly Icon costSceneObject = new("Price", "icons/gem", Pinned(Alignment.LowerRight, 4, -4, 76, 76));

    public HeadStartBoosterView(string name, [Names<Sprite>] string picture, RectTransform place) : base(name, place)
    {
        button = new("Button", ButtonLook.Booster(false), new RectTransform().Fill()) { Inside = { new Icon("Picture", picture, At(0, 4, 160, 160)) } };
        Add(button);
        foreach (var badge in new SceneObject[] { countText, tickButton, lockedObject, infinityObject, costSceneObject }) Add(badge);
    }

    public Handlers Clicked => button.Clicked;

    public void Infinity() => Show(infinityObject);
    public void Disable() => Show(lockedObject);
    public void SetSelected() => Show(tickButton, isChosen: true);

    /// <summary>
    /// With 3 the badge reads "3"; with 0 or less the gem takes its place.
    /// </summary>
    public void SetCount(int count)
    {
        countText.Label.Text = $"{count}";
        Show(count > 0 ? countText : costSceneObject);
    }

    private void Show(Part badge, bool isChosen = false)
    {
        // A new badge has to stand in this list as well as in the constructor's, or it would keep
        // its visibility when the state changes.
        foreach (var other in new Part[] { countText, tickButton, lockedObject, infinityObject, costSceneObject }) other.Item.Active = other == badge;
        button.Look = ButtonLook.Booster(isChosen);
    }
}
