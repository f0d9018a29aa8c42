using JxCore;

namespace Velvet.Activities;

/// <summary>What an activity puts on the map's Play button, and smaller on that of the extra levels. Only one does at a time.</summary>
public abstract class ActivityMapPlayBtnDeco : Component
{
    private const float SizeOnBonus = 0.5f;

    private SceneObject? normalBtnDeco, bonusBtnDeco;

    public bool isCanShow { get; private set; }

    /// <summary>Where the picture that is shown now stands on the button.</summary>
    protected abstract RectTransform Place { get; }

    private RectTransform PlaceOnBonus => new() { Anchor = new(1, 1), Pivot = new(0.5f, 0), Size = Place.Size * SizeOnBonus, AnchoredPosition = new(-64, -16) };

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
        // Nobody is promised hearts or parcels by a level that brings none, nor by a room to fix.
        Show(ref normalBtnDeco, Owner, isCanShow && !PlayerData.MiniGame() && NextLevel.Board.FeedsActivities, () => Place);
        if (SingleObject.Get<BirdsButton>() is { } birds) Show(ref bonusBtnDeco, birds.Button.Item, isCanShow, () => PlaceOnBonus);
    }

    protected override void OnCreate() => UpdateView();

    private void Show(ref SceneObject? decoration, SceneObject button, bool isShown, Func<RectTransform> place)
    {
        if (decoration is not null) decoration.Active = isShown;
        if (!isShown) return;
        if (decoration is null) button.Add(decoration = new("Decoration", place()) { new Image { TakesTouches = false } });
        decoration.Get<Image>()!.Sprite = Resources.Picture(GetAssetPath());
    }
}
