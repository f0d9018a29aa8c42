namespace Velvet.Activities;

/// <summary>What an activity puts on the map's Play button. Only one does at a time.</summary>
public abstract class ActivityMapPlayBtnDeco : Component
{
    private readonly Image picture = new() { TakesTouches = false };
    private SceneObject? normalBtnDeco;

    public bool isCanShow { get; private set; }

    /// <summary>Its place on the button, for the picture of now.</summary>
    protected abstract RectTransform Place { get; }

    /// <summary>Brings what stands on the buttons of the map up to date.</summary>
    public static void UpdateAll()
    {
        foreach (var decoration in World.All<ActivityMapPlayBtnDeco>()) decoration.UpdateView();
    }

    public abstract ActivityType GetActivityType();

    /// <summary>The path of its picture.</summary>
    public abstract string GetAssetPath();

    public virtual void UpdateView()
    {
        isCanShow = ActivityManager.Instance?.GetIsShowLvBtnDeco(GetActivityType()) == true;
        if (normalBtnDeco is not null) normalBtnDeco.Active = isCanShow;
        if (!isCanShow) return;
        picture.Sprite = Resources.Picture(GetAssetPath());
        if (normalBtnDeco is null) Owner.Add(normalBtnDeco = new("Decoration", Place) { picture });
    }

    protected override void OnCreate() => UpdateView();
}
