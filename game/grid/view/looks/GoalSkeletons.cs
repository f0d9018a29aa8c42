/*
 * Ties each goal that is shown by a moving skeleton to the kind of thing it counts, to its
 * skeleton and to the name of its arrival animation. Register makes a template for each skeleton,
 * and PathOf gives the same path back, so both build it from the one Folder. The table is searched
 * from two sides: TypeOf goes from a goal's configuration to its type, PathOf and ArrivalOf from
 * the type to the look. Array.Find takes the first match, so a type, or a pair of item and kind,
 * should stand in one row only.
 */
using System.Runtime.CompilerServices;
using MySkel;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A goal with the skeleton that shows it, and how that takes a piece in. Its skins have the names of the still pictures.</summary>
internal readonly record struct GoalSkeleton(
    TargetType Type, ItemType_N Item, int Kind, [Names<SkeletonDataAsset>("Level/Require/")] string Name, [Names<Animation>] string Arrived = "arrived");

/// <summary>The table of goals that move.</summary>
internal static class GoalSkeletons
{
    private const string Folder = "Level/Require/";

    private static readonly GoalSkeleton[] Rows =
    [
        Piece(TargetType.Waffle, ElementType.Waffle, "require_waffle", "Waffle_arrived"),
        Piece(TargetType.CupCake, ElementType.CupCake, "require_element", "Cake_arrived"),
        Piece(TargetType.Alternater, ElementType.Alternater, "require_element", "safe_arrived"),
        Piece(TargetType.EndlessWall, ElementType.EndlessWell, "require_musicNote"),
        Piece(TargetType.Button, ElementType.Button, "require_button"),
        Piece(TargetType.MusicNote, ElementType.MusicNote, "require_Chandelier"),
        Piece(TargetType.Clock, ElementType.Clock, "require_clock"),
        Piece(TargetType.Umbrella, ElementType.Umbrella, "require_umbrella"),
        Piece(TargetType.Table, ElementType.Table, "require_table"),
        Piece(TargetType.Door, ElementType.Door, "require_door"),
        Piece(TargetType.Statue, ElementType.Statue, "require_statue"),
        Piece(TargetType.Lamp, ElementType.Lamp, "require_lamp"),
        Piece(TargetType.Telephone, ElementType.Telephone, "require_telephone"),
        Piece(TargetType.CuckooClock, ElementType.CuckooClock, "require_cuckooClock"),
        Piece(TargetType.MarkedJelly, ElementType.MarkedJelly, "require_MarkedElement"),
        Piece(TargetType.TrainCarriage, ElementType.TrainCarriage, "require_train"),
        Hidden(TargetType.Mice, CollectionType.Mice, "require_mice", "mice_arrived"),
        Hidden(TargetType.Envelope, CollectionType.ToyUnicorn, "require_envelope", "envelope_arrived"),
        Hidden(TargetType.Antique, CollectionType.Antique, "require_antique", "antiquebox_arrived"),
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        // CupCake and Alternater share require_element, so the 19 rows hold 18 names, and Distinct
        // keeps that path from being registered twice. The skeleton's data is loaded inside the
        // factory, when an object is built.
        foreach (var name in Rows.Select(static row => row.Name).Distinct())
            Templates.Register(Folder + name, () => new(name, new RectTransform())
            {
                new MySkeletonGraphic { skeletonDataAsset = Resources.Load<SkeletonDataAsset>(Folder + name), TakesTouches = false },
            });
    }

    /// <summary>None where the goal is a still picture.</summary>
    public static TargetType TypeOf(TargetConfig goal) => Array.Find(Rows, row => row.Item == goal.type && row.Kind == goal.subType).Type;

    public static string PathOf(TargetType type) => Folder + Of(type).Name;

    public static string ArrivalOf(TargetType type) => Of(type).Arrived;

    /// <summary>
    /// GoalSkeleton is a struct, so a type without a row gives its default value and no exception:
    /// Name and Arrived are null, and PathOf returns the bare folder. Ask only for types that have
    /// a row.
    /// </summary>
    private static GoalSkeleton Of(TargetType type) => Array.Find(Rows, row => row.Type == type);

    /// <summary>
    /// The kind is kept as a number, to be compared with a goal's subType. A number alone does not
    /// tell a piece from a hidden thing, so TypeOf compares Item too.
    /// </summary>
    private static GoalSkeleton Piece(
        TargetType type, ElementType kind, [Names<SkeletonDataAsset>("Level/Require/")] string name, [Names<Animation>] string arrived = "arrived") =>
        new(type, ItemType_N.Element, (int)kind, name, arrived);

    private static GoalSkeleton Hidden(
        TargetType type, CollectionType kind, [Names<SkeletonDataAsset>("Level/Require/")] string name, [Names<Animation>] string arrived) =>
        new(type, ItemType_N.Collection, (int)kind, name, arrived);
}
