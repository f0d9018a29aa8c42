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

    /// <summary>What the picture shows of the map, from its middle, and how far from its edge the latest thing stays.</summary>
    private static readonly Vector2 Half = new(3.97f, 3.42f);
    private const float Air = 0.3f;

    static RoomCompeleteBox() => World.OnReset(static () => screenShot = null);

    /// <summary>The picture that it shows when it opens.</summary>
    public static RenderTexture? screenShot { get; set; }

    public required Image screenShotImg { get; init; }
    public required Label Title { get; init; }
    public required Caption Words { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<RoomCompeleteBox>("Popup/RoomCompeleteBox", PopupPanelType.RoomCompeleteBox, Build);

    /// <summary>Takes a picture of the room and shows it.</summary>
    /// <param name="latest">What was finished last is whole in the picture.</param>
    public static IEnumerator Open(string area, MapPlace? latest, Action closed)
    {
        if (MapScreen.Current is not { } map) yield break;
        var middle = MapPlaces.MiddleOf(area);
        if (latest is { Hit: var thing, Foot: var foot }) middle = new(
            Shift(middle.X, foot.X + thing.X, foot.X + thing.Right, Half.X - Air),
            Shift(middle.Y, foot.Y + thing.Y, foot.Y + thing.Top, Half.Y - Air));
        var most = new Vector2(MapPlaces.Width, MapPlaces.Height) / (2 * MapPlaces.PixelsPerUnit) - Half;
        middle = new(Math.Clamp(middle.X, -most.X, most.X), Math.Clamp(middle.Y, -most.Y, most.Y));
        yield return map.Camera.LookAt(middle, Zoom, GlideTime);
        TakeScreenShot(map.Camera.View, middle);
        PopupPanelManager.Show<RoomCompeleteBox>(area, onLoadDone: panel => panel.OnHideDone += closed);
        yield return map.Camera.LookAtAll(GlideTime);
    }

    /// <summary>Draws what a camera sees at a place into a picture of its own. The camera goes on drawing to the screen.</summary>
    public static void TakeScreenShot(Camera view, Vector2 middle)
    {
        var (target, size, place) = (view.Target, view.Size, view.Transform.LocalPosition);
        screenShot = new("Room", PictureWidth, PictureHeight);
        (view.Target, view.Size, view.Transform.LocalPosition) = (screenShot, Half.Y, new(middle.X, middle.Y, place.Z));
        view.Render();
        (view.Target, view.Size, view.Transform.LocalPosition) = (target, size, place);
    }

    public void OnClose()
    {
        if (!IsShowingOrHiding()) Close();
    }

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        if (Info.data is string area)
        {
            Title.Show(("map.room.done", AreaItem.GetAreaName(area)));
            Words.Key = AreaConfig.Current.GetItem(area)?.MapType == nameof(MapType.Island) ? "map.island.text" : "map.room.text";
        }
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

    /// <summary>The middle of a view that reaches so far, moved no more than a thing from one place to another needs.</summary>
    private static float Shift(float middle, float from, float to, float reach) =>
        to - from > 2 * reach ? (from + to) / 2 : Math.Clamp(middle, to - reach, from + reach);

    private static SceneObject Build()
    {
        var picture = new Image();
        var window = new PopupWindow("RoomCompeleteBox", width: 900);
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
