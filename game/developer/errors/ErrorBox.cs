namespace Velvet.Developer;

/// <summary>One error over everything else, to be read whole.</summary>
public sealed partial class ErrorBox : Component
{
    private static ErrorBox? shown;

    static ErrorBox() => World.OnReset(static () => shown = null);

    /// <summary>The box that is shown; none when there is none.</summary>
    public static ErrorBox? current => shown == null ? null : shown;

    /// <summary>Touches for a scene that has none.</summary>
    public required SceneObject eventSystem { get; init; }
    public required ScrollView scrollText { get; init; }
    public required Label textError { get; init; }

    public void Show(string error)
    {
        textError.Text = error;
        Layouts.Update();
        scrollText.Position = Vector2.Up;
    }

    public void Hide()
    {
        shown = null;
        World.Destroy(Owner);
    }

    protected override void OnCreate()
    {
        if (current is null) shown = this;
        else World.Destroy(Owner);
    }

    protected override void OnFirstFrame()
    {
        if (World.First<EventSystem>() is null) eventSystem.Active = true;
    }
}
