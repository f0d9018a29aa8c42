/*
 * Glides the map's camera to a finished room, draws the room into a texture, and shows that in a
 * popup while the camera glides back. The picture travels through the static screenShot: Open
 * fills it before the popup is shown, OnShowEffectStart puts it on the image, and OnHideEffectDone
 * clears both. The area's id travels as the popup's data and chooses the words.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>Celebrates a finished room with a picture of it.</summary>
public sealed class RoomCompeleteBox : PopupPanel
{
    public const string ROOM_COMPELETE_BOX_COLOSED = "ROOM_COMPELETE_BOX_COLOSED";

    private const float Zoom = 1.5f;
    private const float GlideTime = 0.6f;

    private const int PictureWidth = 720;

    /// <summary>High enough for most rooms; the picture of a tall one is higher.</summary>
    private const int PictureHeight = 620;

    static RoomCompeleteBox() => World.OnReset(static () => screenShot = null);

    /// <summary>The picture that it shows when it opens.</summary>
    public static RenderTexture? screenShot { get; set; }

    public required Image screenShotImg { get; init; }
    public required Label Title { get; init; }
    public required Caption Words { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<RoomCompeleteBox>("Popup/RoomCompeleteBox", PopupPanelType.RoomCompeleteBox, Build);

    /// <summary>Takes a picture of the room and shows it.</summary>
    public static IEnumerator Open(string area, Action closed)
    {
        // Without a current map it ends at once: no box opens and closed is not called.
        if (MapScreen.Current is not { } map) yield break;
        var frame = RoomFrame.Of(area, (float)PictureWidth / PictureHeight);
        yield return map.Camera.LookAt(frame.Center, Zoom, GlideTime);
        // Has to come before Show, since the box reads screenShot when its opening effect starts.
        TakeScreenShot(map.Camera.View, frame);
        PopupPanelManager.Show<RoomCompeleteBox>(area, onLoadDone: panel => panel.OnHideDone += closed);
        yield return map.Camera.LookAtAll(GlideTime);
    }

    /// <summary>Draws a part of the map into a picture, with a camera of its own that sees neither counters nor buttons.</summary>
    public static void TakeScreenShot(Camera view, Rect frame)
    {
        // The width is fixed and the height follows the frame: one 6 wide and 8 high gives 720 by
        // 960. RoomFrame.Of keeps the height at 620 or more for the aspect that Open passes.
        screenShot = new("Room", PictureWidth, (int)MathF.Round(PictureWidth * frame.Height / frame.Width));
        var eye = new Camera { Target = screenShot, Size = frame.Height / 2, Background = view.Background, Layers = view.Layers, Depth = view.Depth + 1 };
        var photographer = new SceneObject("Photographer") { eye };
        // Under the same parent as the map's camera, so that the frame's centre can serve as a
        // local position; the distance is taken from that camera too.
        photographer.Transform.SetParent(view.Transform.Parent, keepWorld: false);
        photographer.Transform.LocalPosition = new(frame.Center.X, frame.Center.Y, view.Transform.LocalPosition.Z);
        eye.Render();
        World.Destroy(photographer);
    }

    public void OnClose()
    {
        // The button and Escape both come here, and neither does anything while the box is still
        // moving.
        if (!IsShowingOrHiding()) Close();
    }

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (Info.data is string area)
        {
            // An area that the table doesn't know gets the text for rooms of the house.
            Title.Show(("map.room.done", AreaItem.GetAreaName(area)));
            Words.Key = AreaConfig.Current.GetItem(area)?.MapType == nameof(MapType.Island) ? "map.island.text" : "map.room.text";
        }
        if (screenShot is { } picture)
        {
            // Build makes the place for the picture 620 high; it takes the real height here, so a
            // tall picture isn't squeezed.
            screenShotImg.Sprite = new("Room", picture, new(0, 0, picture.Width, picture.Height));
            ((RectTransform)screenShotImg.Transform.Parent!).Size = new(PictureWidth, picture.Height);
        }
        Sounds.Play("task_done");
    }

    protected override void OnHideEffectDone()
    {
        // Image and static field both let go of the picture, so a later opening can't show this
        // room again. The event is sent last, after the base class has ended the hiding.
        screenShotImg.Sprite = null;
        screenShot = null;
        base.OnHideEffectDone();
        EventManager.ExecuteEvent(ROOM_COMPELETE_BOX_COLOSED);
    }

    private static SceneObject Build()
    {
        var picture = new Image();
        var window = new PopupWindow("RoomCompeleteBox", width: 900);
        // Words is required, so it is made with the box, but it joins the window only after the
        // picture.
        var box = new RoomCompeleteBox { screenShotImg = picture, Title = window.Ribbon.Label, Words = new("Text", TextLook.Heading, new()) };
        window.Add(box);
        window.Add(new SceneObject("Picture", new RectTransform { Size = new(PictureWidth, PictureHeight) })
        {
            new Panel("Frame", "kit/row", new RectTransform().Fill(-12, -12, -12, -12)),
            new SceneObject("Room", new RectTransform().Fill()) { picture },
        });
        window.Add(box.Words);
        window.Add(new SceneObject("Bottom", new RectTransform())
        {
            new Row(),
            new PushButton("OK", ButtonLook.Small(Tint.Green), At(0, 0, 360, 112)) { Key = "button.ok", Clicked = { box.OnClose } },
        });
        return window;
    }
}
