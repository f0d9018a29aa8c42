using MySkel;
using Velvet.People;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>
/// Nerys walks in what she was dressed in: her figure of the dressing room follows the small one of the map, bone by bone.
/// Of that one only what she carries is left to be seen.
/// </summary>
public sealed class WalkingHeroine : Component
{
    /// <summary>Her size beside the small figure, and how much lower short legs let her stand.</summary>
    private const float Size = 0.21f, Lowered = 1.97f;
    private const float Depth = 0.01f;

    /// <summary>People of the map have large heads and short limbs.</summary>
    private const float Head = 1.5f, Strand = 0.75f, Leg = 0.72f, Arm = 0.9f;

    /// <summary>Each bone of hers, the one that it follows, and its size.</summary>
    private static readonly (string Bone, string Leader, float Size)[] Bones =
    [
        ("body", "hips", 1), ("hips", "torso", 1), ("head", "head", Head), ("hair-left", "hair-back", Strand), ("hair-right", "hair-back", Strand),
        ("skirt-left", "skirt", 1), ("skirt-middle", "skirt", 1), ("skirt-right", "skirt", 1),
        ("thigh-left", "leg-far-upper", Leg), ("shin-left", "leg-far-lower", 1), ("foot-left", "shoe-far", 1),
        ("thigh-right", "leg-near-upper", Leg), ("shin-right", "leg-near-lower", 1), ("foot-right", "shoe-near", 1),
        ("arm-left", "arm-far-upper", Arm), ("forearm-left", "arm-far-lower", 1), ("hand-left", "hand-far", 1),
        ("arm-right", "arm-near-upper", Arm), ("forearm-right", "arm-near-lower", 1), ("hand-right", "hand-near", 1),
    ];

    private static readonly string[] Carried = ["load", "can", "drops"];

    /// <summary>What nobody sees of her from behind.</summary>
    private static readonly string[] Face =
    [
        "cheeks", "mouth", "eyes-left", "eyes-right", "iris-left", "iris-right", "lids-left", "lids-right", "brow-left", "brow-right", "glasses", "necklace", "collar",
    ];

    /// <summary>The back of her head, by the end of the name of her hair.</summary>
    private static readonly (string Hair, Color Color)[] Hair =
    [
        ("violet", Color.Hex("5D3479")), ("bob", Color.Hex("5D3479")), ("pony", Color.Hex("B98234")), ("towel", Color.White), ("", Color.Hex("96502C")),
    ];

    private (Bone Own, Bone Leader, float Size)[] pairs = [];

    public required MySkeletonAnimation Leader { get; init; }
    public required MySkeletonAnimation Figure { get; init; }
    public bool IsAway { get; init; }

    /// <summary>Makes the figure that follows a small one. It is to be added to the object of that one.</summary>
    public static SceneObject New(MySkeletonAnimation leader, bool isAway)
    {
        var figure = new MySkeletonAnimation { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Characters/Heroine"), loop = true, AnimationName = "idle" };
        // What she carries is in front of her.
        return new("Heroine", new Transform { LocalPosition = new(0, 0, isAway ? -Depth : Depth), LocalScale = new(Size, Size, 1) })
        {
            new MeshRenderer(),
            figure,
            new WalkingHeroine { Leader = leader, Figure = figure, IsAway = isAway },
        };
    }

    protected override void OnCreate()
    {
        if (Figure.Skeleton is not { } own || Leader.Skeleton is not { } leader) return;
        pairs = [.. Bones.Select(row => (own.FindBone(row.Bone)!, leader.FindBone(row.Leader)!, row.Size))];
        foreach (var slot in leader.slots)
            if (!Carried.Contains(slot.data.name)) slot.a = 0;
        Wear(DressedFigure.WornByNerys());
        Figure.UpdateLocal += Follow;
    }

    /// <summary>Puts on other clothes at once.</summary>
    public void Wear(IReadOnlyList<string> clothes)
    {
        if (Figure.Skeleton is not { } own) return;
        DressedFigure.Dress(own, clothes);
        own.FindSlot("shadow")!.Attachment = null;
        if (IsAway) TurnAway(own, clothes.SelectMany(static several => several.Split('+')).LastOrDefault(static name => name.StartsWith("hair-", StringComparison.Ordinal)) ?? "");
    }

    /// <summary>Her hair lies over her back, and her head has its colour where her face was.</summary>
    private static void TurnAway(Skeleton own, string hairdo)
    {
        foreach (var name in Face) own.FindSlot(name)!.a = 0;
        var (head, hair) = (own.FindSlot("head")!, own.FindSlot("hair-back")!);
        var color = Hair.First(row => hairdo.EndsWith(row.Hair, StringComparison.Ordinal)).Color;
        (head.r, head.g, head.b) = (color.R, color.G, color.B);
        var order = own.drawOrder.ToList();
        order.Remove(hair);
        order.Insert(order.IndexOf(head) + 1, hair);
        for (var i = 0; i < order.Count; i++) own.drawOrder.Items[i] = order[i];
    }

    private void Follow(MySkeletonAnimation _)
    {
        var (her, small) = (Figure.skeleton!, Leader.skeleton!);
        (her.flipX, her.a) = (small.flipX, small.a);
        Get<MeshRenderer>()!.SortingOrder = Leader.Get<MeshRenderer>()!.SortingOrder;
        foreach (var (own, leader, size) in pairs)
        {
            own.rotation = own.data.rotation + leader.rotation - leader.data.rotation;
            (own.scaleX, own.scaleY) = (own.data.scaleX * size, own.data.scaleY * size);
        }
        var (body, hips, _) = pairs[0];
        (body.x, body.y) = (body.data.x + (hips.x - hips.data.x) / Size, body.data.y + (hips.y - hips.data.y) / Size - Lowered);
    }
}
