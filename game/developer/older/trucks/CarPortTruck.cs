/*
 * Holds one place of the car port, shows the truck on it and lets it be dragged. Beginning a drag
 * hides the icon and hands its picture to the manager's cursor; ending it asks the manager, which
 * first has the truck put down here and then may join it with an equal one through SetInfo. Two
 * tweens work on the icon: a loop that breathes or rattles, and the roll back home.
 */
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>A place of the car port and the truck on it, which can be carried to another place.</summary>
public sealed class CarPortTruck : Component, IDragBeginHandler, IDragHandler, IDragEndHandler
{
    private const float Breath = 1.02f, BreathTime = 0.7f, RollTime = 0.3f;
    private const float Rattle = 3, RattleTime = 0.06f;

    private Vector2 home;
    private Tween rolling, motion;

    [Names<Sprite>]
    private static readonly string[] Pictures =
    [
        "older/truck-1", "older/truck-2", "older/truck-3", "older/truck-4", "older/truck-5", "older/truck-6",
    ];

    public required Icon m_sprIcon { get; init; }
    public required Badge gradetxt { get; init; }

    /// <summary>Shines while an equal truck is carried.</summary>
    public required Image Glow { get; init; }

    /// <summary>The number of its place.</summary>
    public int index { get; init; }

    public bool ShowsGrade { get; init; } = true;

    /// <summary>
    /// Null is a free place, which the manager may fill with a waiting truck.
    /// </summary>
    public FoodTruckinfo? m_Item { get; private set; }
    /// <summary>
    /// The manager finds the truck to put down by this flag, so it must hold until PutDown.
    /// </summary>
    public bool m_isFoodTruckMove { get; private set; }

    /// <summary>
    /// A grade beyond the pictures gets the nearest one: 8 is clamped to 6 and takes the last, at
    /// index 5.
    /// </summary>
    public static string PictureOf(FoodTruckinfo truck) => Pictures[Math.Clamp(truck.grade, 1, Pictures.Length) - 1];

    public static CarPortTruck New(string name, RectTransform place, float size, float foot, bool showsGrade = true, int index = -1)
    {
        var icon = new Icon("Truck", Pictures[0], At(0, foot, 444 * size, 404 * size));
        var glow = new Image { Sprite = Resources.Picture("kit/garment-on"), TakesTouches = false, Color = Color.White.WithA(0) };
        var grade = new Badge("Grade", Tint.Purple, Pinned(Alignment.UpperLeft, 10, -10, 66, 66));
        grade.Item.Active = false;
        var truck = new CarPortTruck { m_sprIcon = icon, gradetxt = grade, Glow = glow, ShowsGrade = showsGrade, index = index };
        _ = new SceneObject(name, place) { truck, new Hitbox(), new SceneObject("Glow", new RectTransform().Fill()) { glow }, icon, grade };
        return truck;
    }

    public void SetInfo(FoodTruckinfo? iteminfo)
    {
        m_Item = iteminfo;
        m_sprIcon.Item.Active = iteminfo is not null;
        gradetxt.Count = ShowsGrade && iteminfo is not null ? iteminfo.grade : 0;
        // A free place keeps its old picture, which is hidden.
        if (iteminfo is not null) m_sprIcon.Image.Sprite = Resources.Picture(PictureOf(iteminfo));
    }

    /// <summary>It breathes.</summary>
    public void IdleTruck() => Move(truck => Tween.ScaleY(truck, Breath, BreathTime).Ease(Ease.InOutSine));

    /// <summary>It rattles along.</summary>
    public void MoveTruck() => Move(truck => Tween.RotateLocal(truck, Rattle, RattleTime).Ease(Ease.InOutSine));

    public void StopTruck()
    {
        // A killed loop leaves the icon in the middle of its swing. Without the reset the next
        // loop would start from there.
        motion.Kill();
        (m_sprIcon.Rect.LocalScale, m_sprIcon.Rect.LocalAngles) = (Vector3.One, Vector3.Zero);
    }

    /// <summary>The next grade hops out of the flash.</summary>
    public void Hop()
    {
        m_sprIcon.Rect.LocalScale = new(0.4f, 0.4f, 1);
        Tween.Scale(m_sprIcon.Rect, 1, 0.35f).Ease(Ease.OutBack);
    }

    public void OnDragBegin(PointerEvent e)
    {
        // Putting down searches the manager's list, so a truck outside it would find nobody to
        // bring its icon back.
        if (m_Item is null || !CarPortManager.Instance.m_MyFoodTruckList.Contains(this)) return;
        m_isFoodTruckMove = true;
        m_sprIcon.Item.Active = false;
        CarPortManager.Instance.Carry(this);
    }

    public void OnDrag(PointerEvent e) { }

    public void OnDragEnd(PointerEvent e)
    {
        // The flag is already gone if the ground was clicked or the place was disabled during the
        // drag; nothing is left to release then.
        if (m_isFoodTruckMove) CarPortManager.Instance.CursorReleas(this);
    }

    /// <summary>It rolls back to its place from where it was let go.</summary>
    public void PutDown(Vector3 from)
    {
        // First ends an earlier roll and goes home; only then is the icon set to where it was let
        // go. The other way round the start would be lost.
        PutDown();
        m_sprIcon.Rect.Position = from;
        MoveTruck();
        rolling = Tween.MoveAnchored(m_sprIcon.Rect, home, RollTime).Ease(Ease.OutBack).Then(IdleTruck);
    }

    /// <summary>It stands on its place again.</summary>
    private void PutDown()
    {
        m_isFoodTruckMove = false;
        m_sprIcon.Item.Active = m_Item is not null;
        // Killed before the position is set, or the roll would go on moving the icon.
        rolling.Kill();
        m_sprIcon.Rect.AnchoredPosition = home;
    }

    /// <summary>
    /// Read once, before any roll can move the icon.
    /// </summary>
    protected override void OnCreate() => home = m_sprIcon.Rect.AnchoredPosition;
    protected override void OnEnabled() => IdleTruck();
    /// <summary>
    /// Also ends a drag that was cut short, so the icon is not left hidden.
    /// </summary>
    protected override void OnDisabled() => PutDown();

    private void Move(Func<Transform, Tween> make)
    {
        // One loop at a time, started from rest: breathing goes from 1 to 1.02 and back, rattling
        // from 0 to 3 degrees and back.
        StopTruck();
        motion = make(m_sprIcon.Rect).Loop(backAndForth: true);
    }
}
