/*
 * Adds a text label to a thing with looks. SetSkin finds the skeleton of the current look and
 * listens to its animations, whose start and completion set IsAniming. These paths end in
 * UpdateNameView, which writes the text and decides whether it is seen. A changed name or language
 * leads there too, from OnCreate until OnDestroyed.
 */
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>A thing that bears a name which the player has given. The name waits until the thing has stopped moving.</summary>
public sealed class MapSign : MapEnviromentObject
{
    private static readonly string[] NameChanges = [UserModel.OBJECT_NAME_CHANGED, UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT];

    private MySkeletonAnimation? skeleton;
    private bool isAniming;

    public required WorldLabel signText { get; init; }

    /// <summary>What is named.</summary>
    [NamesText("objName.default.")] public required string NameKey { get; init; }

    public bool IsAniming
    {
        get => isAniming;
        set
        {
            isAniming = value;
            UpdateNameView();
        }
    }

    public override void SetSkin(int index)
    {
        base.SetSkin(index);
        var shown = CurrSkin?.GetBelow<MySkeletonAnimation>(inactiveToo: true);
        // The handlers move only when the skeleton differs; adding them again to the same one
        // would make each animation call them twice.
        if (shown != skeleton)
        {
            Listen(skeleton, on: false);
            isAniming = false;
            Listen(skeleton = shown, on: true);
        }
        UpdateNameView();
    }

    public void UpdateNameView()
    {
        signText.Text = UserModel.GetObjectName(NameKey, UserModel.Current);
        // Negative numbers are stages of the build, and the index is int.MinValue before the first
        // SetSkin, so the name shows only on a finished look.
        signText.Enabled = CurrentSkinIndex >= 0 && !isAniming;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var change in NameChanges) EventManager.RegisterEvent(change, UpdateNameView);
    }

    protected override void OnDestroyed()
    {
        foreach (var change in NameChanges) EventManager.UnregisterEvent(change, UpdateNameView);
    }

    private void Listen(MySkeletonAnimation? figure, bool on)
    {
        if (figure?.state is not { } state) return;
        if (on)
        {
            state.Start += OnAnimStart;
            state.Complete += OnAnimComplete;
            return;
        }
        state.Start -= OnAnimStart;
        state.Complete -= OnAnimComplete;
    }

    /// <summary>
    /// The match minds capitals: "boat_still" leaves the name visible, while "OffStill" would count
    /// as movement and hide it until the animation completes.
    /// </summary>
    private void OnAnimStart(MySkel.TrackEntry track) => IsAniming = !track.Animation.Name.Contains("still", StringComparison.Ordinal);
    private void OnAnimComplete(MySkel.TrackEntry track) => IsAniming = false;
}
