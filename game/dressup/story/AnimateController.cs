/*
 * Plays a list of things one after another in front of a background. Initialize shows the first; a
 * touch or the thing's own button leads through HideCurrentAnimate to the next, and End is called
 * when none is left. Each thing reports back through the callbacks that UpdateAnimate gives it.
 */
using Dressup;

namespace Story;

/// <summary>Things come to life in front of a place, and say something once they are still.</summary>
public sealed class AnimateController : StoryPlayer
{
    private const float BeginTime = 1, StepBackTime = 0.45f;

    private AnimateItemView[] items = [];
    private Sprite? background;
    private int currentIdx;
    /// <summary>
    /// Each gate is shut by the touch or click that uses it, so a quick second one does not skip a
    /// thing.
    /// </summary>
    private bool canTrigger, canClick;
    private AnimatorItemHandler? animator;

    public required SceneObject animatorHolder { get; init; }

    public void Initialize(AnimateView data)
    {
        (items, background, currentIdx) = (data.items, data.background, 0);
        ShowItem(BeginTime);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        if (!canTrigger) return;
        canTrigger = false;
        HideCurrentAnimate();
    }

    public void OnButtonClick()
    {
        if (!canClick) return;
        canClick = false;
        HideCurrentAnimate();
    }

    protected override void Leave()
    {
        if (animator is not null) World.Destroy(animator.Owner);
        animator = null;
    }

    private void HideCurrentAnimate()
    {
        // With items 0 and 2 made and 1 empty, this steps to 1 and ShowItem moves on to 2.
        if (++currentIdx < items.Length) Stage.Darken(() => ShowItem(StoryStage.FadeTime));
        else End();
    }

    /// <summary>The next thing stands there when it becomes light, and moves then. What nobody has made is passed over.</summary>
    private void ShowItem(float seconds)
    {
        // The thing before has to go while animator still points to it.
        Leave();
        while (currentIdx < items.Length && items[currentIdx].item is null) currentIdx++;
        if (currentIdx >= items.Length)
        {
            End();
            return;
        }
        animator = UpdateAnimate(items[currentIdx]);
        Stage.Show(background, seconds, groundOnly: true).Then(animator.Play);
        var camera = Stage.Camera;
        camera.Thing = (RectTransform)animator.Scene.Transform;
        (camera.OrthographicSize, camera.LocalPosition) = (animator.View.Size, new(0, animator.View.Below));
    }

    private AnimatorItemHandler UpdateAnimate(AnimateItemView item)
    {
        var thing = Templates.Copy(item.item!, animatorHolder.Transform);
        thing.SetTriggerEvent = canGoOn => canTrigger = canGoOn;
        thing.ButtonClickAction = OnButtonClick;
        thing.Ended = StepBack;
        // The callbacks are in place before Init runs. The gates are set after it, so touches
        // count only once the thing allows them later.
        thing.Init(item);
        (canTrigger, canClick) = (false, item.buttonContent.Length > 0);
        return thing;
    }

    private void StepBack()
    {
        Stage.Camera.Zoom(StoryCamera.WholeSize, StepBackTime).Ease(Ease.InOutSine);
        Stage.Camera.Move(Vector2.Zero, StepBackTime).Ease(Ease.InOutSine);
    }
}
