namespace Velvet.Activities;

/// <summary>A panel of the beach party. It goes by its buttons, by the back key, and when the party ends.</summary>
public abstract class BeachPanel<T> : PopupPanel where T : BeachPanel<T>
{
    static BeachPanel() => World.OnReset(static () => instance = null);

    /// <summary>The one that lives; none for most of the time.</summary>
    public static T? instance { get; private set; }

    /// <summary>None while there is no party: then the panel has nothing to show.</summary>
    protected static BeachActivityController? Party => BeachActivityController.Current;

    public void ClosePanel()
    {
        if (!IsHiding()) Close();
    }

    protected override void OnEscape() => ClosePanel();

    protected override void OnCreate()
    {
        base.OnCreate();
        instance = (T)this;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (ReferenceEquals(instance, this)) instance = null;
    }
}
