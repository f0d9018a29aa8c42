/*
 * Shows a booster as one button whose badge tells its state. The constructor hangs five badges and
 * a hint arrow on the button but picks no state, so the owner has to call Infinity, Disable,
 * SetSelected or SetCount before the view is right. These go through Show, which leaves one badge
 * active and sets picture and button look to match. No state is stored besides: IsReady reads it
 * back from the count badge.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>A booster to take along: locked, endless, chosen, owned, or to be bought.</summary>
public sealed class HeadStartBoosterView : Part
{
    private const float PaleShare = 0.45f;

    private readonly PushButton button;
    private readonly Icon itemPicture;
    private readonly Badge countText = new("Count", Tint.Green, Pinned(Alignment.UpperRight, 10, 10, 76, 76));
    private readonly Tick tickButton = new("Tick", Pinned(Alignment.UpperRight, 10, 10, 76, 76));
    private readonly Icon lockedObject = new("Lock", "icons/lock", At(0, 4, 76, 76));
    private readonly Icon infinityObject = new("Endless", "icons/stopwatch", Pinned(Alignment.UpperRight, 10, 10, 84, 84));
    private readonly Panel costSceneObject = new("Price", "kit/pill", Pinned(Alignment.LowerCenter, 0, -26, 164, 72));
    private readonly Icon arrow = new("Arrow", "icons/hand-down", Pinned(Alignment.UpperCenter, 0, 26, 96, 96));

    public HeadStartBoosterView(string name, [Names<Sprite>] string picture, int price, RectTransform place) : base(name, place)
    {
        itemPicture = new("Picture", picture, At(0, 4, 170, 170));
        button = new("Button", ButtonLook.Booster(false), new RectTransform().Fill()) { Inside = { itemPicture }, ComesLast = true };
        costSceneObject.Add(new Icon("Gem", "icons/gem", Pinned(Alignment.MiddleLeft, 18, 0, 52, 52)));
        costSceneObject.Add(new Caption("Number", TextLook.WhiteNumber, new RectTransform().Fill(left: 70, right: 14), $"{price}"));
        // The arrow hangs on the button like the badges, but Show leaves it alone, so a hint
        // outlasts a change of state.
        arrow.Add(new Swaying { Time = 0.4f });
        Add(button);
        foreach (var badge in new SceneObject[] { countText, tickButton, lockedObject, infinityObject, costSceneObject, arrow }) button.Add(badge);
    }

    /// <summary>Points at a booster that could help this time.</summary>
    public bool IsHinted
    {
        get => arrow.Item.Active;
        set => arrow.Item.Active = value;
    }

    public Handlers Clicked => button.Clicked;

    /// <summary>The player has some of it and may use it.</summary>
    public bool IsReady => countText.Item.Active;

    public void Infinity() => Show(infinityObject);
    public void Disable() => Show(lockedObject);
    /// <summary>
    /// This hides the count badge, so IsReady is false while the booster is chosen. To undo the
    /// choice, call SetCount again with what is owned.
    /// </summary>
    public void SetSelected() => Show(tickButton, isChosen: true);

    /// <summary>
    /// With 3 the badge reads 3 and the view is ready; with 0 or less the price takes its place and
    /// IsReady turns false.
    /// </summary>
    public void SetCount(int count)
    {
        countText.Label.Text = $"{count}";
        Show(count > 0 ? countText : costSceneObject);
    }

    private void Show(Part badge, bool isChosen = false)
    {
        // Compares by reference, so the badge passed in must be one of these five, or all of them
        // go dark. A new state needs its badge in this list and in the constructor's.
        foreach (var other in new Part[] { countText, tickButton, lockedObject, infinityObject, costSceneObject }) other.Item.Active = other == badge;
        itemPicture.Image.Color = Color.White.WithA(badge == lockedObject ? PaleShare : 1);
        // Set on each call, so that leaving the chosen state also takes its look away.
        button.Look = ButtonLook.Booster(isChosen);
    }
}
