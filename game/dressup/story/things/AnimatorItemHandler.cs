using Dressup;

namespace Story;

/// <summary>
/// Something that moves in a story. It says its words when it has come to rest, and offers answers after them.
/// Each is a template under the name that steps of stories give it.
/// </summary>
public abstract class AnimatorItemHandler : Component
{
    private const float TextDelay = 0.7f, RestTime = 0.5f, ButtonsApart = 0.7f;

    /// <summary>What moves: it is seen by the camera together with the picture behind it.</summary>
    public required SceneObject Scene { get; init; }

    /// <summary>The words on their card; a thing can do without.</summary>
    public Panel? Card { get; init; }
    public StoryLines? contentText { get; init; }

    /// <summary>The answers; a thing without is left by a touch.</summary>
    public AnswerRow? buttonHolder { get; init; }

    /// <summary>How near it is seen while it moves, and how many units below the middle.</summary>
    public virtual (float Size, float Below) View => (StoryCamera.WholeSize, 0);

    /// <summary>Called with whether a touch leads on.</summary>
    [Fresh] public Action<bool>? SetTriggerEvent { get; set; }

    /// <summary>An answer was chosen.</summary>
    [Fresh] public Action? ButtonClickAction { get; set; }

    /// <summary>It has come to rest.</summary>
    [Fresh] public Action? Ended { get; set; }

    public string contentString { get; private set; } = "";

    private bool HasButtons => buttonHolder is { IsEmpty: false };

    public void Init(AnimateItemView data)
    {
        contentString = data.content.Replace("\\n", "\n");
        buttonHolder?.Offer(data.buttonContent, () => ButtonClickAction?.Invoke());
        contentText?.HasAnswers = HasButtons;
        contentText?.Written = Finish;
    }

    /// <summary>Begins to move.</summary>
    public void Play()
    {
        StartAnimate();
        Animate().On(Owner).Then(EndAnimate);
    }

    public void StartAnimate() => SetTriggerEvent?.Invoke(false);

    public void EndAnimate()
    {
        Ended?.Invoke();
        SetTriggerEvent?.Invoke(contentText is null);
        Card?.Item.Active = true;
        contentText?.Write([contentString], TextDelay);
    }

    /// <summary>All has been said.</summary>
    public void Finish() => ExecuteUtility.ExecuteAfterSeconds(this, RestTime, () =>
    {
        SetTriggerEvent?.Invoke(!HasButtons);
        buttonHolder?.Reveal(ButtonsApart);
    });

    protected abstract Tween Animate();
}
