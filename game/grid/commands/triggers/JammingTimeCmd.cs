/*
 * Waits, replaces one element with another in the model, then stays open while the new piece makes
 * its entrance. One countdown serves both waits: when it first runs out Update calls Replace, and
 * when it has run out again it calls Done. The new element and the source decide between balloon,
 * popcorn and bomb display. The first two set the countdown anew; the bomb display does not, so
 * there the command ends at the next Update.
 */
namespace Velvet.GridCore;

/// <summary>Turns a piece into another one, with its effect.</summary>
public sealed class JammingTimeCmd : BaseCommand
{
    private const string BombEffect = "Effects/Particle/bomb/bomb";

    /// <summary>Seconds for which popcorn arrives.</summary>
    private const float ArrivalTime = 0.45f;

    /// <summary>Seconds for which a piece bursts into its balloon.</summary>
    private const float BalloonTime = 0.3f;

    private readonly ElementModel rawElement;
    private readonly ElementModel newElement;
    private readonly Source source;

    /// <summary>Seconds left until the replacement, or after it until the end.</summary>
    private float timeCount;
    private bool isReplaced;
    /// <summary>
    /// The view of the replaced piece, held only where a climber comes, until Done destroys it.
    /// </summary>
    private Element? bursting;

    /// <summary>
    /// A negative time counts as 0, so the replacement then happens in the first Update.
    /// </summary>
    public JammingTimeCmd(ElementModel rawElement, ElementModel newElement, float animTime, bool showScore, Source source) =>
        (this.rawElement, this.newElement, timeCount, this.source) = (rawElement, newElement, Math.Max(0, animTime), source);

    /// <summary>Why a piece is replaced.</summary>
    public enum Source
    {
        Undefined,
        PopcornBucket,
        JammingTime,
    }

    public override void Update(float deltaTime)
    {
        timeCount -= deltaTime;
        if (timeCount > 0) return;
        if (isReplaced) Done();
        else Replace();
    }

    public override string ToString() => "RenewalElementViewCmd";

    protected override void Done()
    {
        GridView?.DestroyItem(bursting, true);
        base.Done();
    }

    /// <summary>Where a climber comes, the old piece is still seen while its balloon appears.</summary>
    private void Replace()
    {
        isReplaced = true;
        var isClimber = newElement.type is ElementType.Climber;
        // Must be looked up before ReplaceElement, since the balloon display needs the old view
        // after the swap.
        var oldView = GridView?.GetElement(rawElement);
        GridView?.ShakeCurtain(Engine.grid.GetCellAt(rawElement.position));
        Engine.ReplaceElement(rawElement, newElement, !isClimber, true);

        var view = GridView?.GetElement(newElement);
        if (isClimber) ShowBalloon(view, oldView);
        else if (source == Source.PopcornBucket && !newElement.isBomb) ShowPopcorn(view);
        else ShowBomb(view);
    }

    private void ShowBalloon(Element? view, Element? oldView)
    {
        view?.ShowAnim("Balloon_generate", false);
        // Queued on the same track, so the looping animation begins after the one that generates
        // the balloon.
        view?.anim?.state?.AddAnimation(0, "Balloon_still", true, 0);
        bursting = oldView;
        bursting?.ShowAnim("change_balloon", false);
        timeCount = BalloonTime;
    }

    private void ShowPopcorn(Element? view)
    {
        view?.ShowAnim(newElement.isMarkedJelly ? "PopcornBucketReplace" : "arrived", false);
        timeCount = ArrivalTime;
    }

    private void ShowBomb(Element? view)
    {
        // Logged before the view is checked, so the bomb counts even when nothing can be shown.
        if (newElement.isBomb && source == Source.JammingTime) Controller.levelLog.AddOneBombForEventC();
        if (view is not null && newElement.isBomb)
        {
            if (newElement.isColorBomb) SoundManager_N.Instance?.CreateColorBomb();
            else SoundManager_N.Instance?.CreateStripedBomb();
            view.ShowBombAnim();
            if (source == Source.JammingTime) EffectController.current?.ShowCollectBombEffetForActivity(view);
        }
        // Placed by the model's position, so it needs no view and also plays for pieces that are
        // not bombs.
        EffectController.current?.ShowEffectAndDestroy(BombEffect, new(newElement.col, newElement.row, -1), 0, 1);
    }
}
