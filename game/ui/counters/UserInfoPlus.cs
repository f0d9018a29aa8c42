namespace Velvet.Ui;

/// <summary>Lets the plus of a counter fade in a little later than the counter, and be pressed only then.</summary>
public sealed class UserInfoPlus : Component
{
    private const float HideTime = 0.5f;
    private const float FadeInTime = 0.25f;

    private Tween fade;

    public required FadeGroup Group { get; init; }

    protected override void OnEnabled()
    {
        (Group.Alpha, Group.BlocksTouches) = (0, false);
        fade = Tween.Fade(Group, 1, FadeInTime).Delay(HideTime).Then(() => Group.BlocksTouches = true);
    }

    protected override void OnDisabled() => fade.Kill();
}
