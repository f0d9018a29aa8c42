using System.Runtime.CompilerServices;

namespace Velvet.BoardCore;

/// <summary>Effects that fly, hang on something, or light a piece up.</summary>
public sealed partial class EffectManager
{
    /// <summary>The sorting order of what is drawn over the interface.</summary>
    internal const int BeforeScreen = 20;

    /// <summary>How far the sides of the board are from its middle.</summary>
    private const float Side = 3;

    private const float JustBehind = 0.1f;

    private static readonly Dictionary<ColorType, Color> Lights = new()
    {
        [ColorType.None] = Color.White,
        [ColorType.RED] = Color.Hex("FD6265"),
        [ColorType.YELLOW] = Color.Hex("FAD124"),
        [ColorType.GREEN] = Color.Hex("59DF28"),
        [ColorType.BLUE] = Color.Hex("00B9E3"),
        [ColorType.PURPLE] = Color.Hex("F361EF"),
        [ColorType.ORANGE] = Color.Hex("FFA709"),
    };

    private const string SignPath = "Board/Effects/Sign";

    /// <summary>About how many seconds a lit piece takes to grow lighter, and then to grow darker again.</summary>
    private const float SignBeat = 0.1f;

    private static readonly Material Light = new("light") { Blend = Blend.Additive };

    /// <summary>The light of a colour.</summary>
    public static Color GetColor(ColorType color)
    {
        if (Lights.TryGetValue(color, out var light)) return light;
        JxDebug.LogError("여기를 타는건 문제 있음!!");
        return Color.White;
    }

    /// <summary>A light that can be hung on something that moves.</summary>
    public SceneObject BottleShine(Vector3 pos, ColorType color) => Show(pos, color);

    /// <summary>A trail behind something that flies. It is let go at the end of the flight: what flew may serve another one at once.</summary>
    public ParticleManager ButterflyEffect(Transform parent, ColorType color)
    {
        var trail = Show(parent.Position - new Vector3(0, 0, Depth - JustBehind), color).Get<ParticleManager>()!;
        trail.Follow(parent);
        return trail;
    }

    /// <summary>Lets a piece shine in its own light, again and again for a while.</summary>
    public void SignEffect(Item item, float brightness, float time)
    {
        var picture = item.Look.GetBelow<SpriteRenderer>()!;
        var sign = ObjectPool.Instance.GetObject<SpriteRenderer>(Templates.Find(SignPath)!, picture.Transform);
        (sign.Transform.LocalPosition, sign.Transform.LocalScale, sign.Transform.LocalAngles) = (new(0, 0, -0.01f), Vector3.One, Vector3.Zero);
        (sign.Sprite, sign.Color) = (picture.Sprite, Color.Black);
        var beats = 2 * Math.Max(1, (int)float.Round(time / SignBeat / 2));
        Tween.Tint(sign, new Color(brightness, brightness, brightness, 1), time / beats).Loop(beats, backAndForth: true)
            .Then(() => ObjectPool.Instance.Restore(sign.Owner));
    }

    /// <summary>Sends a spark to a piece.</summary>
    public void RainbowEffect(Transform parent, Item target, float time)
    {
        var color = target.m_Color;
        Send(parent, target.Transform.Position, time, () =>
        {
            Pop(target);
            PounderEffect(target.Transform.Position, color);
        });
    }

    /// <summary>Sends a spark that turns a cell's piece into a bomb and sets it off.</summary>
    public void OwlEffect(Transform parent, Board target, float time)
    {
        if (target.m_Item is null) return;
        Send(parent, target.GetBoardPos(), time, () =>
        {
            if (target.GenItem(ItemType.Bomb, ColorType.Rnd) is not { } bomb) return;
            Pop(bomb);
            target.Brust(false, 0, true, false, ItemType.None);
            PounderEffect(target.GetBoardPos(), bomb.m_Color);
        });
    }

    [ModuleInitializer]
    internal static void RegisterSign() => Templates.Register(SignPath, static () => new("Sign") { new SpriteRenderer { SharedMaterial = Light } });

    private static void Send(Transform from, Vector3 to, float time, Action arrived)
    {
        var spark = Show(from.Position, effect: nameof(RainbowEffect));
        Tween.Move(spark.Transform, to + new Vector3(0, 0, Depth), time).Then(() =>
        {
            spark.Get<ParticleManager>()!.LetGo();
            arrived();
        });
    }

    private static void Pop(Item item) => Tween.Scale(item.Transform, 1.5f, 0.1f).Loop(2, backAndForth: true);
}
