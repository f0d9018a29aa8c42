using Velvet.GridCore;

namespace Velvet.Assets;

/// <summary>What flies to the goals of the map's levels.</summary>
public static partial class AssetUtility
{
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
            new(ElementType.Lawnmower, 0, piece?.color ?? ElementColor.Red, 1, 1, 1, ElementColor.None, 0, 0, piece?.direction ?? default),
        [ElementType.MarkedJelly] = static (_, piece) => ElementModel.CreateMarkedJelly(piece?.color ?? ElementColor.Red),
        [ElementType.FireWork] = static (_, _) => ElementModel.CreateFireWork(0),
        [ElementType.FlyMob] = static (goal, _) => ElementModel.CreateFlyMob(goal.color),
        [ElementType.MusicNote] = Plain,
        [ElementType.CuckooClock] = Plain,
        [ElementType.Door] = Plain,
        [ElementType.Statue] = Plain,
        [ElementType.Telephone] = Plain,
        [ElementType.TrainCarriage] = Plain,
    };

    /// <summary>
    /// What flies to the counter of a goal: most kinds have a copy of their own, the others the goal's picture. None where the counter does not wait.
    /// </summary>
    public static SceneObject? CreateFlyingTargetByTargetModel(TargetModel target, ElementModel? collected) =>
        target.UpdateTargetsInstantly() ? null : CreateFlyingCopy(target, collected) ?? CreateFlyingPicture(target);

    private static SceneObject CreateFlyingPicture(TargetModel target) =>
        new("Goal") { new SpriteRenderer { Sprite = Resources.Picture(GoalPictures.Of(target.conf)), Height = 0.9f } };

    private static SceneObject? CreateFlyingCopy(TargetModel target, ElementModel? collected) => target.TypeN switch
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
