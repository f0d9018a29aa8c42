namespace Velvet.GridCore;

/// <summary>What comes into the cell and goes out of it.</summary>
public sealed partial class CellModel
{
    public void AddElement(ElementModel? added)
    {
        element = added;
        ForbidToReceive();
    }

    public void ReplaceElement(ElementModel? other) => element = other;

    public void RemoveElement()
    {
        element = null;
        if (isWaitReceive) return;
        AllowToReceive();
        hasSoundFlag = true;
    }

    public void DestroyElement()
    {
        if (HasElement()) RemoveElement();
    }

    /// <summary>A dead piece leaves. The cell stays closed until the engine opens it.</summary>
    public void OnEliminateElement()
    {
        if (element is not { isDead: true } dead) return;
        element = null;
        dead.OnEliminate();
        hasSoundFlag = true;
    }

    public void AddObstacle(ObstacleModel? added) => obstacle = added;
    public void RemoveObstacle() => obstacle = null;

    /// <summary>One hit on the obstacle.</summary>
    public void BreakObstacle()
    {
        if (obstacle is null) return;
        obstacle.hp--;
        if (obstacle.isDead) RemoveObstacle();
    }

    /// <summary>One hit on the layer under the piece.</summary>
    public void CrushAddition()
    {
        if (addition is null) return;
        addition.hp--;
        if (addition.isDead) addition = null;
    }

    /// <summary>A layer of the same type grows thicker, another one is replaced. Gives the layer that lay here before.</summary>
    public AdditionModel? AddAddition(AdditionType type, int hp)
    {
        var before = addition;
        if (before?.type == type)
        {
            before.hp += hp;
            return before;
        }
        topLayer = AdditionModel.Factory.Create(type, hp, 1, 1);
        topLayer?.SetPosition(row, col);
        return before;
    }

    /// <summary>A belt carries the layer away. What lies hidden here is found only when no other one comes.</summary>
    public AdditionModel? LiftAddition()
    {
        var lifted = topLayer;
        topLayer = null;
        return lifted;
    }

    public void ChangeDirection(Vector2 newDir)
    {
        if (direction != newDir) direction = newDir;
    }

    /// <summary>The layer over the cell is gone: what has lain hidden there may be found now.</summary>
    public void ReleaseCollection()
    {
        if (LevelController.current is not { level: { } level } controller) return;
        level.currGrid?.CleanAddition(this);
        controller.CleanCollection();
        if (collectionModel is not { type: CollectionType.Antique } antique) return;
        controller.currGridView?.RemoveCollection($"{antique.row}_{antique.col}");
        collectionModel = null;
    }
}
