using System.Collections;
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>Celebrates a finished room with a picture of it.</summary>
public sealed class RoomCompeleteBox : PopupPanel
{
    public const string ROOM_COMPELETE_BOX_COLOSED = "ROOM_COMPELETE_BOX_COLOSED";

    /// <summary>How near the picture is taken.</summary>
    private const float Zoom = 1.5f;
    private const float GlideTime = 0.6f;

    private const int PictureWidth = 720;
    private const int PictureHeight = 620;

    static RoomCompeleteBox() => World.OnReset(static () => screenShot = null);

    /// <summary>The picture that it shows when it opens.</summary>
    public static RenderTexture? screenShot { get; set; }

    public required Image screenShotImg { get; init; }
    public required Label Title { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<RoomCompeleteBox>("Popup/RoomCompeleteBox", PopupPanelType.RoomCompeleteBox, Build);

    /// <summary>Takes a picture of the room and shows it.</summary>
    public static IEnumerator Open(string area, Action closed)
    {
        if (MapScreen.Current is not { } map) yield break;
        yield return map.Camera.LookAt(MapPlaces.MiddleOf(area), Zoom, GlideTime);
        TakeScreenShot(map.Camera.View);
        PopupPanelManager.Show<RoomCompeleteBox>(area, onLoadDone: panel => panel.OnHideDone += closed);
        yield return map.Camera.LookAtAll(GlideTime);
    }

    /// <summary>Draws what a camera sees into a picture of its own. The camera goes on drawing to the screen.</summary>
    public static void TakeScreenShot(Camera view)
    {
        var (target, size) = (view.Target, view.Size);
        screenShot = new("Room", PictureWidth, PictureHeight);
        (view.Target, view.Size) = (screenShot, size * PictureHeight / PictureWidth * 0.62f);
        view.Render();
        (view.Target, view.Size) = (target, size);
    }

    public void OnClose()
    {
        if (!IsShowingOrHiding()) Close();
    }

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (Info.data is string area) Title.Show(("map.room.done", AreaItem.GetAreaName(area)));
        if (screenShot is { } picture) screenShotImg.Sprite = new("Room", picture, new(0, 0, picture.Width, picture.Height));
        Sounds.Play("task_done");
    }

    protected override void OnHideEffectDone()
    {
        screenShotImg.Sprite = null;
        screenShot = null;
        base.OnHideEffectDone();
        EventManager.ExecuteEvent(ROOM_COMPELETE_BOX_COLOSED);
    }

    private static SceneObject Build()
    {
        var picture = new Image();
        var window = new PopupWindow("RoomCompeleteBox", width: 900);
        var box = new RoomCompeleteBox { screenShotImg = picture, Title = window.Ribbon.Label };
        window.Add(box);
        window.Add(new SceneObject("Picture", new RectTransform { Size = new(PictureWidth, PictureHeight) })
        {
            new Panel("Frame", "kit/row", new RectTransform().Fill(-12, -12, -12, -12)),
            new SceneObject("Room", new RectTransform().Fill()) { picture },
        });
        window.Add(new Caption("Text", TextLook.Heading, new()) { Key = "map.room.text" });
        window.Add(new SceneObject("Bottom", new RectTransform())
        {
            new Row(),
            new PushButton("OK", ButtonLook.Small(Tint.Green), At(0, 0, 360, 112)) { Key = "button.ok", Clicked = { box.OnClose } },
        });
        return window;
    }
}
