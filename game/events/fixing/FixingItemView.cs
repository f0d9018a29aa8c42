using System.Collections;

namespace Velvet.Activities;

/// <summary>Something broken, and what becomes of it. The wrong choice has the shape of the right one, that is the joke.</summary>
public sealed class FixingItemView : Component
{
    private const float DropHeight = 160, DropTime = 0.4f, WobbleTime = 0.14f;

    /// <summary>Seconds in which the joke can be enjoyed.</summary>
    private const float JokeTime = 1.5f;

    private static readonly float[] Wobbles = [5, -4, 2, 0];

    private Transform? room;
    private int place;

    public required DesignItemEffectType effectType { get; init; }

    /// <summary>The two pictures that are offered.</summary>
    public required Sprite correctSelection { get; init; }
    public required Sprite wrongSelection { get; init; }
    public required Visual visual { get; init; }

    /// <summary>What changes together with it.</summary>
    public List<FixingSubItemView> subItems { get; init; } = [];

    /// <summary>The sound that the wrong choice makes.</summary>
    [Names<SoundClip>] public required string Voice { get; init; }

    /// <summary>The light around it while it is looked at.</summary>
    public required Image Glow { get; init; }

    public RectTransform Place => (RectTransform)Transform;

    /// <summary>Takes it out of the room to where it stands in front of the veil.</summary>
    public void SetHighlight(Transform stage)
    {
        (room, place) = (Transform.Parent, Transform.SiblingIndex);
        Transform.SetParent(stage);
        Glow.Owner.Active = true;
    }

    /// <summary>The call comes when all that has changed has been seen.</summary>
    public void UpdateState(bool correct, DesignItemEffectController controller, Action Complete)
    {
        Glow.Owner.Active = false;
        Transform.SetParent(room);
        Transform.SiblingIndex = place;
        visual.Show(correct);
        foreach (var other in subItems) other.UpdateState(correct);
        if (!correct)
        {
            StartRoutine(Spoil(Complete));
            return;
        }
        Celebrate(controller, visual, effectType, subItems.Count == 0 ? Complete : null);
        foreach (var other in subItems) Celebrate(controller, other.visual, other.effectType, other == subItems[^1] ? Complete : null);
    }

    /// <summary>It is broken again, and drops in.</summary>
    public void FallBack(float delay)
    {
        var look = visual.defaultSprite.Rect;
        look.AnchoredPosition = new(0, DropHeight);
        Tween.MoveAnchoredY(look, 0, DropTime).Ease(Ease.OutBounce).Delay(delay);
    }

    private static void Celebrate(DesignItemEffectController controller, Visual thing, DesignItemEffectType type, Action? complete)
    {
        controller.SetTarget([thing], type);
        controller.PlayOnChange();
        controller.PlayOnApply(complete);
    }

    /// <summary>It drops in, wobbles, and is heard.</summary>
    private IEnumerator Spoil(Action complete)
    {
        var look = visual.wrongSprite.Rect;
        look.AnchoredPosition = new(0, DropHeight);
        yield return Tween.MoveAnchoredY(look, 0, DropTime).Ease(Ease.OutBounce);
        foreach (var angle in Wobbles) yield return Tween.RotateLocal(look, angle, WobbleTime).Ease(Ease.InOutSine);
        Sounds.Play(Voice);
        yield return Wait.Seconds(JokeTime);
        complete();
    }
}
