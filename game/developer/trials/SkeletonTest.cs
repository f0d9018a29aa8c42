/*
 * Draws a grid of debug buttons in every frame and acts at once on the one that is pressed. Column
 * 0 holds the skins, the next ones hold an entry of Ways each, with a row for each animation, and
 * the last holds Resets. The tables pair a label with a delegate that gets the test itself, so a
 * new way of playing needs only a method and an entry. A derived class just names the kind of
 * skeleton component, which OnCreate looks up on the same object.
 */
using MySkel;
using Velvet.Skeletons;

namespace Velvet.Developer;

/// <summary>
/// A button for each skin of the skeleton beside it, and several for each animation: played, played alone, from the set-up pose, and drawn at once.
/// </summary>
public abstract class SkeletonTest<T> : Component where T : Component, IPlayingSkeleton
{
    /// <summary>
    /// Seconds over which SetEmptyAnimations mixes the running animations out.
    /// </summary>
    private const float FadeTime = 1;

    private static readonly (string Label, Action<SkeletonTest<T>, Animation> Play)[] Ways =
    [
        ("Anim_", static (test, animation) => test.Play(animation)),
        ("Anim_Clear_", static (test, animation) => test.PlayAlone(animation)),
        ("Anim_Pose_", static (test, animation) => test.PlayPosed(animation)),
        ("Anim_Pose_Render_", static (test, animation) => test.PlayDrawn(animation)),
    ];

    private static readonly (string Label, Action<SkeletonTest<T>> Do)[] Resets =
    [
        ("ClearTracks", static test => test.State!.ClearTracks()),
        ("SetEmptyAnimations", static test => test.State!.SetEmptyAnimations(FadeTime)),
        ("SetToSetupPose", static test => test.Skeleton!.SetToSetupPose()),
    ];

    private T? shown;

    /// <summary>How far the buttons stand from the left, and from the top of the screen.</summary>
    public float dis { get; init; } = 10;
    public float top { get; init; } = 10;

    public int width { get; init; } = 200;
    public int height { get; init; } = 50;

    private Skeleton? Skeleton => shown?.Skeleton;
    private AnimationState? State => shown?.AnimationState;

    protected override void OnCreate() => shown = Get<T>();

    protected override void OnFrame()
    {
        // Buttons appear only when state and data are there. The play methods and resets rely on
        // this check when they use both without asking again.
        if (State is null || Skeleton?.data is not { } data) return;
        foreach (var (row, skin) in data.skins.Index())
            if (IsPressed(0, row, "Skin_" + skin.Name)) Skeleton.SetSkin(skin.Name);
        foreach (var (row, animation) in data.animations.Index())
            foreach (var (column, way) in Ways.Index())
                if (IsPressed(column + 1, row, way.Label + animation.Name)) way.Play(this, animation);
        // Placed by the length of Ways, so the column moves on by itself when a way is added: with
        // four ways it is column 5.
        foreach (var (row, reset) in Resets.Index())
            if (IsPressed(Ways.Length + 1, row, reset.Label)) reset.Do(this);
    }

    /// <summary>
    /// With the default sizes, column 5 and row 2 begin at 10 + 5 * 200 = 1010 from the left and 10
    /// + 2 * 50 = 110 from the top.
    /// </summary>
    private bool IsPressed(int column, int row, string label) => DebugButtons.Show(new(dis + column * width, top + row * height, width, height), label);

    /// <summary>
    /// Track 0, without looping. The tracks aren't cleared here, so the animation before it can
    /// still mix into this one.
    /// </summary>
    private void Play(Animation animation) => State!.SetAnimation(0, animation, false);

    private void PlayAlone(Animation animation)
    {
        State!.ClearTracks();
        Play(animation);
    }

    private void PlayPosed(Animation animation)
    {
        Skeleton!.SetBonesToSetupPose();
        // Puts the skeleton into the animation's pose at time 0 before the track starts, so bones
        // don't begin from the pose of the last animation.
        Skeleton.PoseWithAnimation(animation, 0, false);
        PlayAlone(animation);
    }

    private void PlayDrawn(Animation animation)
    {
        Skeleton!.SetBonesToSetupPose();
        PlayAlone(animation);
        // A step of no time applies the new animation without moving it on, and the refresh then
        // rebuilds what is drawn in this same frame.
        shown!.Update(0);
        shown.LateRefresh();
    }
}
