namespace Popup;

/// <summary>What the popups stand on: a camera of their own that draws after the scene's, so that effects can fly among them.</summary>
public sealed partial class PopupSystem
{
    /// <summary>Far from what the cameras of the scenes see.</summary>
    private static readonly Vector3 Place = new(0, 10000);

    public Camera popupCamera { get; } = new() { Depth = 10, Layers = 1 << RenderLayers.UI };

    /// <summary>Messages that lie over all popups; the first is the toast.</summary>
    public RectTransform addOnTransform { get; } = new RectTransform().Fill();

    private readonly BlockingImage backBlocker = new();

    private readonly RectTransform rootTransform = new RectTransform().Fill();

    private Backdrop? backdrop;

    private bool HasMessage
    {
        get
        {
            foreach (var message in addOnTransform.Children)
                if (message.Owner.Active) return true;
            return false;
        }
    }

    /// <summary>Where an onlooker sees what lies at a place: the cameras of scene and popups show the same point of the screen at different places.</summary>
    public static Vector3 PlaceFor(Transform onlooker, Vector3 place)
    {
        var isAmongPopups = IsAmongPopups(place);
        if (isAmongPopups == IsAmongPopups(onlooker.Position) || Instance is not { } popups || Camera.Main is not { } scene) return place;
        var (from, to) = isAmongPopups ? (popups.popupCamera, scene) : (scene, popups.popupCamera);
        return to.ScreenToWorld(from.WorldToScreen(place));
    }

    private static bool IsAmongPopups(Vector3 place) => place.Y > Place.Y / 2;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance != this) return;
        Transform.Position = Place;
        Owner.Add(new SceneObject("Camera", new Transform { LocalPosition = new(0, 0, -100) }) { popupCamera });
        Owner.Add(new SceneObject("Canvas", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Camera = popupCamera },
            new CanvasTouches(),
            new SceneObject("Popups", rootTransform)
            {
                new SceneObject("Blocker", new RectTransform().Fill()) { new Hitbox(), backBlocker },
            },
            new SceneObject("Messages", addOnTransform),
        });
        PlaySFXOnShowEvent += PopupSounds.Open;
        PlaySFXOnCloseEvent += PopupSounds.Close;
        Templates.Copy(PathOf(PopupType.PopupLiteMessage), addOnTransform)!.Name = "Toast";
        PlaceBlocker();
    }

    /// <summary>The camera looks at nothing but popups, also at the effects that they add in play, and rests when there are none.</summary>
    protected override void OnAfterFrame()
    {
        popupCamera.Enabled = rootTransform.ChildCount > 1 || HasMessage;
        if (popupCamera.Enabled) Owner.SetRenderLayer(RenderLayers.UI);
    }

    internal void OnPopupTerminate() => PlaceBlocker();

    private void RefreshBackdrop() => ShowBackdrop(popupInfoStack.Any(static info => info.IsBlurring));

    private void ShowBackdrop(bool isWanted)
    {
        if (isWanted == backdrop is not null) return;
        backdrop?.Leave();
        backdrop = isWanted ? Backdrop.In(rootTransform.Owner) : null;
    }

    /// <summary>Puts the blocker directly below the popup on top.</summary>
    private void PlaceBlocker()
    {
        backBlocker.Owner.Active = popupInfoStack.TryPeek(out var top);
        backBlocker.PointerDownAction = top?.backBlockerPressedEvent;
        if (top is null) return;
        backBlocker.Transform.PutBelow(top.instance.Transform);
    }
}
