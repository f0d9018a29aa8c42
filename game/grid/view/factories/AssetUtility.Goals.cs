using Velvet.GridCore;
using Velvet.Skeletons;

namespace Velvet.Assets;

/// <summary>Goals of the map's levels: their pictures that move, and what flies to them.</summary>
public static partial class AssetUtility
{
    /// <summary>The goals with a picture of their own; all others share one.</summary>
    private static readonly Dictionary<TargetType, string> GoalPictures = new()
    {
        [TargetType.Waffle] = "require_waffle",
        [TargetType.Mice] = "require_mice",
        [TargetType.Envelope] = "require_envelope",
        [TargetType.Antique] = "require_antique",
        [TargetType.EndlessWall] = "require_musicNote",
        [TargetType.Button] = "require_button",
        [TargetType.MusicNote] = "require_Chandelier",
        [TargetType.Clock] = "require_clock",
        [TargetType.Umbrella] = "require_umbrella",
        [TargetType.Table] = "require_table",
        [TargetType.Door] = "require_door",
        [TargetType.Statue] = "require_statue",
        [TargetType.Lamp] = "require_lamp",
        [TargetType.Telephone] = "require_telephone",
        [TargetType.CuckooClock] = "require_cuckooClock",
        [TargetType.MarkedJelly] = "require_MarkedElement",
        [TargetType.TrainCarriage] = "require_train",
    };

    /// <summary>What flies in place of a collected piece: from the goal, and from the piece where kinds differ.</summary>
    private static readonly Dictionary<ElementType, Func<TargetModel, ElementModel?, ElementModel>> FlyingPieces = new()
    {
        [ElementType.Jelly] = static (goal, _) => ElementModel.CreateJelly(goal.color),
        [ElementType.CupCake] = static (_, _) => ElementModel.CreateCupCake(),
        [ElementType.Waffle] = static (_, _) => ElementModel.CreateWaffle(1),
        [ElementType.Button] = static (_, _) => ElementModel.CreateButtonElement(1, 0),
        [ElementType.Climber] = static (_, piece) => ElementModel.Create(ElementType.Climber, piece?.color ?? ElementColor.Red),
        [ElementType.Alternater] = static (_, _) => ElementModel.CreateAlternater(1),
        [ElementType.Umbrella] = static (_, piece) => ElementModel.Create(ElementType.Umbrella, subType: piece?.subType ?? 0),
        [ElementType.Table] = static (_, _) => ElementModel.Create(ElementType.Table, hp: 0),
        [ElementType.Lamp] = static (_, _) => ElementModel.Create(ElementType.Lamp, hp: 0),
        [ElementType.Lawnmower] = static (_, piece) =>
            new(ElementType.Lawnmower, 0, piece!.color, 1, 1, 1, ElementColor.None, 0, 0, piece.direction),
        [ElementType.MarkedJelly] = static (goal, _) => ElementModel.CreateMarkedJelly(goal.color),
        [ElementType.FireWork] = static (_, _) => ElementModel.CreateFireWork(0),
        [ElementType.FlyMob] = static (goal, _) => ElementModel.CreateFlyMob(goal.color),
        [ElementType.MusicNote] = Plain,
        [ElementType.CuckooClock] = Plain,
        [ElementType.Door] = Plain,
        [ElementType.Statue] = Plain,
        [ElementType.Telephone] = Plain,
        [ElementType.TrainCarriage] = Plain,
    };

    /// <summary>The moving picture of a goal on the level's top bar.</summary>
    public static SceneObject? CreateTargetSkel(TargetType type) => InstantiatePrefab("Level/Require/" + GoalPictures.GetValueOrDefault(type, "require_element"));

    /// <summary>What flies to the counter of a goal; none for goals that nothing flies to.</summary>
    public static SceneObject? CreateFlyingTargetByTargetModel(TargetModel target, ElementModel? collected) => target.TypeN switch
    {
        ItemType_N.Element => CreateFlyingPiece(target, collected),
        ItemType_N.Obstacle when (ObstacleType)target.subType is ObstacleType.Pretzel =>
            CreateObstacle(ObstacleModel.CreatePretzel(), mask: false)?.Owner,
        ItemType_N.Addition when (AdditionType)target.subType is AdditionType.Tiles or AdditionType.RedCarpet => CreateFlyingLayer((AdditionType)target.subType),
        _ => null,
    };

    private static SceneObject? CreateFlyingPiece(TargetModel target, ElementModel? collected)
    {
        var type = (ElementType)target.subType;
        // The well lets a note fly.
        if (type is ElementType.EndlessWell) return InstantiatePrefab("Level/Elements/MusicNote");
        return FlyingPieces.TryGetValue(type, out var make) ? CreateElement(make(target, collected), mask: false)?.Owner : null;
    }

    private static SceneObject? CreateFlyingLayer(AdditionType type)
    {
        if (CreateAddition(AdditionModel.Factory.Create(type, 1, 1, 1)!, mask: false)?.Owner is not { } layer) return null;
        if (InstantiatePrefab("Effects/Particle/target/target_flying2") is { } trail) layer.Add(trail);
        return layer;
    }

    private static ElementModel Plain(TargetModel goal, ElementModel? piece) => ElementModel.Create((ElementType)goal.subType);
}
