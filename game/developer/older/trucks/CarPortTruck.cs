using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>A place of the car port and the truck on it, which can be carried to another place.</summary>
public sealed class CarPortTruck : Component, IDragBeginHandler, IDragHandler, IDragEndHandler
{
    private const float Breath = 1.02f, BreathTime = 0.7f, RollTime = 0.3f;

    private Vector2 home;
    private Tween rolling;

    [Names<Sprite>]
    private static readonly string[] Pictures =
    [
        "older/truck-1", "older/truck-2", "older/truck-3", "older/truck-4", "older/truck-5", "older/truck-6",
    ];

    public required Icon m_sprIcon { get; init; }
    public required Badge gradetxt { get; init; }

    /// <summary>Shines while an equal truck is carried.</summary>
    public required Image Glow { get; init; }

    public bool ShowsGrade { get; init; } = true;

    public FoodTruckinfo? m_Item { get; private set; }
    public bool m_isFoodTruckMove { get; private set; }

    public static string PictureOf(FoodTruckinfo truck) => Pictures[Math.Clamp(truck.grade, 1, Pictures.Length) - 1];

    internal static CarPortTruck New(string name, RectTransform place, float size, float foot, bool showsGrade = true)
    {
        var icon = new Icon("Truck", Pictures[0], At(0, foot, 444 * size, 404 * size))
        {
            new PresetTween { Make = static truck => Tween.ScaleY(truck.Transform, Breath, BreathTime).Ease(Ease.InOutSine).Loop(backAndForth: true) },
        };
        var glow = new Image { Sprite = Resources.Picture("kit/garment-on"), TakesTouches = false, Color = Color.White.WithA(0) };
        var grade = new Badge("Grade", Tint.Purple, Pinned(Alignment.UpperLeft, 10, -10, 66, 66));
        grade.Item.Active = false;
        var truck = new CarPortTruck { m_sprIcon = icon, gradetxt = grade, Glow = glow, ShowsGrade = showsGrade };
        _ = new SceneObject(name, place) { truck, new TouchArea(), new SceneObject("Glow", new RectTransform().Fill()) { glow }, icon, grade };
        return truck;
    }

    public void SetInfo(FoodTruckinfo? iteminfo)
    {
        m_Item = iteminfo;
        m_sprIcon.Item.Active = iteminfo is not null;
        gradetxt.Count = ShowsGrade && iteminfo is not null ? iteminfo.grade : 0;
        if (iteminfo is not null) m_sprIcon.Image.Sprite = Resources.Picture(PictureOf(iteminfo));
    }

    /// <summary>The next grade hops out of the flash.</summary>
    public void Hop()
    {
        m_sprIcon.Rect.LocalScale = new(0.4f, 0.4f, 1);
        Tween.Scale(m_sprIcon.Rect, 1, 0.35f).Ease(Ease.OutBack);
    }

    public void OnDragBegin(PointerEvent e)
    {
        if (m_Item is null || !CarPortManager.Instance.m_MyFoodTruckList.Contains(this)) return;
        m_isFoodTruckMove = true;
        m_sprIcon.Item.Active = false;
        CarPortManager.Instance.Carry(this);
    }

    public void OnDrag(PointerEvent e) { }

    public void OnDragEnd(PointerEvent e)
    {
        if (m_isFoodTruckMove) CarPortManager.Instance.CursorReleas(this);
    }

    /// <summary>It rolls back to its place from where it was let go.</summary>
    public void PutDown(Vector3 from)
    {
        PutDown();
        m_sprIcon.Rect.Position = from;
        rolling = Tween.MoveAnchored(m_sprIcon.Rect, home, RollTime).Ease(Ease.OutBack);
    }

    /// <summary>It stands on its place again.</summary>
    private void PutDown()
    {
        m_isFoodTruckMove = false;
        m_sprIcon.Item.Active = m_Item is not null;
        rolling.Kill();
        m_sprIcon.Rect.AnchoredPosition = home;
    }

    protected override void OnCreate() => home = m_sprIcon.Rect.AnchoredPosition;
    protected override void OnDisabled() => PutDown();
}
