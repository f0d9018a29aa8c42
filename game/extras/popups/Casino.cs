/*
 * AddTo builds the screen part with its content hidden. Show makes the sign from its template and
 * puts it in the content, and a touch on the veil leads through OnPointerUp to Hide, which
 * destroys it. The whole is scaled by the screen's longer side over its shorter: 16 to 9 gives 1,
 * 2 to 1 gives about 0.89.
 */
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.Extras;

/// <summary>A casino's sign, which lights up over the whole screen until it is touched.</summary>
public sealed class Casino : ContentUIBase<Casino>
{
    private SceneObject? skel;

    public required SceneObject _clickTarget { get; init; }

    public static void AddTo(SceneObject screen)
    {
        var veil = new Panel("Veil", "kit/pixel", new RectTransform().Fill()) { Image = { Color = Palette.Veil } };
        var content = new SceneObject("Sign", new RectTransform().Fill()) { veil };
        // The component sits beside the content, not in it, so it stays active while the content
        // is off.
        screen.Add(new SceneObject("Casino", new RectTransform().Fill()) { new Casino { _content = content, _clickTarget = veil }, content });
    }

    public override void Show()
    {
        base.Show();
        // A second Show keeps the sign that is there; without a template only the veil appears.
        if (skel != null || AssetUtility.InstantiatePrefab("CasinoSkel") is not { } sign) return;
        skel = sign;
        _content.Add(sign);
        (sign.Transform.LocalPosition, sign.Transform.LocalScale, sign.Transform.LocalRotation) = (Vector3.Zero, Vector3.One, Quaternion.Identity);
    }

    public override void Hide()
    {
        // IsShow is read before the base hides. The next Show makes a new sign.
        if (IsShow && skel != null) World.Destroy(skel);
        skel = null;
        base.Hide();
    }

    public void OnPointerUp(SceneObject target)
    {
        Sounds.Play("button_release");
        Hide();
    }

    protected override void OnCreate()
    {
        _content.Active = false;
        EventTriggerListener.Get(_clickTarget).onUp += OnPointerUp;
    }

    /// <summary>The sign was drawn for 16 to 9.</summary>
    protected override void OnFirstFrame() => Transform.LocalScale = Vector3.One * (16f / 9 / MathF.Max(Screen.Aspect, 1 / Screen.Aspect));

    /// <summary>
    /// Runs as the module loads, so the name is known before a Show asks for it. The sign takes no
    /// touches, which leaves them to the veil.
    /// </summary>
    [System.Runtime.CompilerServices.ModuleInitializer]
    internal static void Register() => Templates.Register("CasinoSkel", static () => new SceneObject("CasinoSkel", new RectTransform())
    {
        new MySkeletonGraphic
        {
            skeletonDataAsset = Resources.Load<SkeletonDataAsset>("CasinoSkel"),
            startingAnimation = "animation",
            startingLoop = true,
            TakesTouches = false,
        },
    });
}
