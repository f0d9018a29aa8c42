using MySkel;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Lets somebody leave a print in the sand wherever a foot lifts off. Prints fade after a while.</summary>
public sealed class MapFootPrint : MapObject
{
    private const float FadeTime = 0.6f, Size = 0.8f;

    /// <summary>A foot that is higher than this has left the ground.</summary>
    private const float OnGround = 0.0005f;

    private readonly Queue<(SceneObject Print, float Made)> prints = [];
    private readonly Dictionary<Transform, Bone> bones = [];
    private readonly Dictionary<Transform, float> restHeights = [];
    private readonly Dictionary<Transform, bool> isFootOnGround = [];
    private bool isActive = true;

    /// <summary>The feet of both drawings: of the one that is not seen, none is lifted.</summary>
    public List<Transform> lFoots { get; } = [];
    public List<Transform> rFoots { get; } = [];

    /// <summary>Heights count from here.</summary>
    public required Transform footReference { get; init; }
    public required Func<SceneObject> lFootPrint { get; init; }

    /// <summary>Whether prints are left, look by look. The first entry is that of the look <see cref="minActiveIndex"/>.</summary>
    public bool[] actives { get; init; } = [true];
    public int minActiveIndex { get; init; }

    /// <summary>Seconds that a print stays.</summary>
    public float footPrintStandTimeLength { get; set; } = 3;

    public required MapPerson Walker { get; init; }

    public static void AddTo(SceneObject item, MapPerson person)
    {
        var (left, right) = person.Who.IsCat ? ("leg-front-far", "leg-front-near") : ("shoe-far", "shoe-near");
        var prints = new MapFootPrint
        {
            Walker = person,
            footReference = item.Transform,
            lFootPrint = () => MapFigure.Place(
                MapFigure.New(person.Who.IsCat ? "Map/Life/footprint-paw" : "Map/Life/footprint-shoe"), "Footprint", MapFloor.SandOrder, default, Size),
        };
        prints.lFoots.AddRange([Foot(person.Front, left), Foot(person.Back, left)]);
        prints.rFoots.AddRange([Foot(person.Front, right), Foot(person.Back, right)]);
        item.Add(prints);

        Transform Foot(MySkeletonAnimation figure, string bone)
        {
            var foot = new SceneObject("Foot").Transform;
            figure.Owner.Add(foot.Owner);
            if (figure.Skeleton?.FindBone(bone) is { } found) prints.bones[foot] = found;
            return foot;
        }
    }

    public override void SetSkin(int index) => isActive = actives[index - minActiveIndex];

    public override void Step()
    {
        while (prints.TryPeek(out var oldest) && Clock.UnscaledNow - oldest.Made >= footPrintStandTimeLength)
        {
            prints.Dequeue();
            var print = oldest.Print;
            Tween.Scale(print.Transform, new Vector3(0, 0, 1), FadeTime).Then(() => World.Destroy(print));
        }
        FollowBones();
        var referenceY = HeightOf(footReference);
        foreach (var foot in lFoots) CheckGenerateFootPrint(foot, isLeft: true, referenceY);
        foreach (var foot in rFoots) CheckGenerateFootPrint(foot, isLeft: false, referenceY);
    }

    public void CheckGenerateFootPrint(Transform foot, bool isLeft, float referenceY)
    {
        if (!isActive) return;
        var isDown = HeightOf(foot) - referenceY - restHeights[foot] < OnGround;
        // Who only stirs on the spot leaves none.
        if (!isDown && isFootOnGround[foot] && !Walker.Movement.IsDone()) Leave(foot, isLeft);
        isFootOnGround[foot] = isDown;
    }

    /// <summary>Does not look for a row in the table of things: people have none there.</summary>
    protected override void OnCreate() { }

    protected override void OnFirstFrame()
    {
        FollowBones();
        foreach (var foot in lFoots.Concat(rFoots)) (restHeights[foot], isFootOnGround[foot]) = (HeightOf(foot) - HeightOf(footReference), true);
    }

    protected override void OnFrame() => Step();

    protected override void OnDestroyed()
    {
        foreach (var (print, _) in prints) World.Destroy(print);
    }

    private void FollowBones()
    {
        foreach (var (foot, bone) in bones) foot.LocalPosition = new(bone.worldX, bone.worldY, 0);
    }

    private float HeightOf(Transform place) => Transform.PointToLocal(place.Position).Y;

    /// <summary>It stays on the ground when its foot goes on.</summary>
    private void Leave(Transform foot, bool isLeft)
    {
        var (print, way) = (lFootPrint(), Walker.Movement.Direction);
        var (place, scale) = (Transform.Parent!.PointToLocal(foot.Position), print.Transform.LocalScale);
        // It is drawn for a left foot that walks down to the left.
        var isMirrored = way.X > 0 != !isLeft;
        (print.Transform.LocalPosition, print.Transform.LocalScale) = (place, new(isMirrored ? -scale.X : scale.X, way.Y > 0 ? -scale.Y : scale.Y, 1));
        Transform.Parent!.Owner.Add(print);
        prints.Enqueue((print, Clock.UnscaledNow));
    }
}
