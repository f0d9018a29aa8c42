using System.Globalization;
using Dressup;

namespace Decor;

/// <summary>The panel in which one of the three variants of a piece is tried on, paid for and put on.</summary>
public sealed partial class VariantSelectingUIView : Component
{
    private const float ShowTime = 0.25f, HideTime = 0.15f, Small = 0.25f;

    private TaskView? taskData;

    /// <summary>False while it comes in or leaves.</summary>
    private bool canExit = true;

    /// <summary>The panel has opened and wants to be set up.</summary>
    [Fresh] public Action? ShowEvent;

    /// <summary>The player wants the chosen variant. Whoever owns the panel calls the given operation once it is paid for.</summary>
    [Fresh] public Action<Action>? ApplyValidateEvent;
    [Fresh] public Action? ExitEvent;

    /// <summary>Another variant is tried on.</summary>
    [Fresh] public Action<int>? ChangeEvent;

    public required PushButton applyButton { get; init; }

    /// <summary>Pays for the variant and puts it on.</summary>
    public required PushButton specialButton { get; init; }
    public required PushButton exitButton { get; init; }

    /// <summary>Keeps touches from the room.</summary>
    public required SceneObject exitPanel { get; init; }

    /// <summary>The room is darker behind the panel.</summary>
    public required FadeGroup Dusk { get; init; }
    public required List<VariantElementUIView> elements { get; init; }

    /// <param name="item">The piece.</param>
    /// <param name="lookOf">All that she would wear with a variant.</param>
    public void Setup(TaskView item, Func<int, IReadOnlyList<string>> lookOf)
    {
        taskData = item;
        for (var i = 0; i < elements.Count; i++) elements[i].Setup(i, item, lookOf(i));
    }

    /// <summary>Tries a variant on with the next frame.</summary>
    public void SelectVariantCoroutine(int index) => ExecuteUtility.ExecuteNextFrame(this, () => SelectVariant(index));

    public void SelectVariant(int index)
    {
        if (taskData?.variant is not { } variant) return;
        for (var i = 0; i < elements.Count; i++) elements[i].SetSelected(i == index);
        var isForSale = taskData.IsForSale(index);
        (specialButton.Item.Active, applyButton.Item.Active) = (isForSale, !isForSale);
        if (isForSale) ShowPrice(variant.cost[index]);
        ChangeEvent?.Invoke(index);
    }

    public void Show(Action? AnimationCompleteEvent)
    {
        HastyTouches.HoldBack();
        canExit = false;
        Owner.Active = exitPanel.Active = true;
        Dusk.Alpha = 0;
        Tween.Fade(Dusk, 1, ShowTime);
        Tween.KillOf(Transform);
        Transform.LocalScale = new(Small, Small, 1);
        Tween.Scale(Transform, 1, ShowTime).Ease(Ease.OutBack).Then(() =>
        {
            canExit = true;
            AnimationCompleteEvent?.Invoke();
        });
        ShowEvent?.Invoke();
    }

    public void Hide(bool animation, Action? CompleteEvent)
    {
        if (!canExit) return;
        HastyTouches.HoldBack();
        canExit = false;
        Tween.KillOf(Transform);
        Tween.Fade(Dusk, 0, HideTime);
        if (animation) Tween.Scale(Transform, Small, HideTime).Ease(Ease.InSine).Then(End);
        else End();

        void End()
        {
            Owner.Active = exitPanel.Active = false;
            CompleteEvent?.Invoke();
        }
    }

    /// <summary>The back key leaves the panel as its cross does.</summary>
    protected override void OnFrame()
    {
        if (BackKey.IsPressed) Exit();
    }

    private void ShowPrice(Currency cost)
    {
        specialButton.Icon = cost.type is CurrencyType.Gem ? "icons/gem" : "kit/advert";
        specialButton.Text = cost.type is CurrencyType.Gem ? cost.value.ToString(CultureInfo.InvariantCulture) : Texts.Of("wardrobe.free");
    }

    private void Apply()
    {
        if (canExit) ApplyValidateEvent?.Invoke(Leave);
    }

    private void Exit()
    {
        if (!canExit) return;
        ExitEvent?.Invoke();
        Leave();
    }

    private static void Leave() => EventDispatcher<UITransitionEventId>.Instance.NotifyEvent(UITransitionEventId.ApplyOrExitVariant);
}
