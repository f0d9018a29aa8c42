using Velvet.GridCore;

namespace Velvet.Assets;

/// <summary>The goals of the map's levels, and what flies to them.</summary>
public static partial class AssetUtility
{
    /// <summary>The picture of a goal that moves; none for the others.</summary>
    public static SceneObject? CreateTargetSkel(TargetType type) => type is TargetType.None ? null : InstantiatePrefab(GoalSkeletons.PathOf(type));

    /// <summary>
    /// What flies to the counter of a goal: most kinds have a copy of their own, the others the picture of what was hit. None where the counter
    /// does not wait.
    /// </summary>
    public static SceneObject? CreateFlyingTargetByTargetModel(TargetModel target, ItemModel? collected) => target.UpdateTargetsInstantly()
        ? null
        : CreateFlyingCopy(target, collected as ElementModel) ?? CreateFlyingPicture(target.conf with { hits = collected?.lastHp ?? target.conf.hits });

    private static SceneObject CreateFlyingPicture(TargetConfig goal) =>
        new("Goal") { new SpriteRenderer { Sprite = Resources.Picture(GoalPictures.Of(goal)), Height = 0.9f } };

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
        return PieceLooks.Of(type).Copy is { } make ? CreateElement(make(target, collected), mask: false)?.Owner : null;
    }

    private static SceneObject? CreateFlyingLayer(AdditionType type)
    {
        if (CreateAddition(AdditionModel.Factory.Create(type, 1, 1, 1)!, mask: false)?.Owner is not { } layer) return null;
        if (InstantiatePrefab("Effects/Particle/target/target_flying2") is { } trail) layer.Add(trail);
        return layer;
    }
}
