namespace Velvet.ChipCore;

/// <summary>A part of the board that moves at the end of a turn when one of its cells was hit.</summary>
public abstract class MapDataMovableSlots
{
    /// <summary>It was hit in this turn.</summary>
    public bool isTrigger;

    /// <summary>What draws its outline.</summary>
    public List<SceneObject> listEffects = [];

    public virtual void InitForGamePlay()
    {
        isTrigger = false;
        ClearEffects();
    }

    public void ClearEffects()
    {
        foreach (var effect in listEffects) SpawnPool.Despawn(effect);
        listEffects.Clear();
    }

    public void TurnStartGamePlay() => isTrigger = false;

    /// <summary>Called when its movement is over.</summary>
    public virtual void MoveEndGamePlay() { }

    public bool IsTriggerOnGamePlay() => isTrigger;

    public void CheckTriggerCrushSlot(int x, int y) => isTrigger |= Covers(x, y);

    /// <summary>As the board table holds it.</summary>
    public abstract string GetJsonFormat();

    /// <summary>Whether a cell belongs to it where it stands now.</summary>
    public abstract bool Covers(int x, int y);

    /// <summary>Whether a cell lies in a rectangle that is given by its upper left cell.</summary>
    protected static bool IsWithin(int x, int y, int left, int top, int width, int height) =>
        x >= left && x < left + width && y <= top && y > top - height;
}
