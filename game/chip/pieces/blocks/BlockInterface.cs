namespace Velvet.ChipCore;

/// <summary>
/// An obstacle or a special piece that sits in a cell, in the place of its chip or over it. Whoever makes one sets its cell and calls
/// <see cref="Initialize"/>. Boosters and neighbours reach only the kinds that say so.
/// </summary>
public abstract class BlockInterface : AnimationObject, IPooled
{
    public IBlockType blockType;

    /// <summary>Hit for good, or on its way out.</summary>
    public bool destroying;

    /// <summary>The template of the effect with which it breaks; most kinds have none.</summary>
    public SceneObject? PrefabCrushPoolObject;

    /// <summary>The cell that holds it.</summary>
    public Slot slot = null!;

    private static SpawnPool CrushEffects => SpawnPool.Named(ChipPools.Playing);

    public virtual bool EnableBoosterHammer => false;
    public virtual bool EnableBoosterCandyCrane => false;
    public virtual bool EnableBoosterCandyPack => false;

    /// <summary>Whether a match or a blast in a cell beside it hits it.</summary>
    public virtual bool CanBeCrushedByNearSlot() => false;

    /// <summary>Settles it in its cell. Nothing falls through a block.</summary>
    public virtual void Initialize() => slot.gravity = false;

    /// <summary>One hit, with the colour of what hit it and that of its partner in a mix; -1 for none.</summary>
    public virtual void BlockCrush(int fromCrushId, int subId) { }

    /// <summary>From now on the board's data knows nothing of it.</summary>
    public void Crush()
    {
        destroying = true;
        if (slot != null) BoardManager.main.boardData.blocks[slot.x, slot.y] = IBlockType.None;
    }

    public SceneObject? GetCrushPoolObject() => PrefabCrushPoolObject is { } template ? CrushEffects.Spawn(template) : null;

    public void DespawnCrushPoolObject(SceneObject? item, float seconds) => SpawnPool.Despawn(item, seconds);

    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop) => Stir(prop);

    public virtual void OnSpawned() { }

    public virtual void OnDespawned()
    {
        destroying = false;
        if (Get<SpriteRenderer>() is { } picture) picture.Color = Color.White;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Later boards of a level find what the first one laid ready.
        if (PrefabCrushPoolObject is { } template && BoardManager.main.CurrentMapIndex <= 0) CrushEffects.Register(template, ready: 1);
    }

    /// <summary>Frees its cell; what falls may fall again.</summary>
    protected void LeaveCell()
    {
        Crush();
        slot.gravity = true;
        slot.SetBlock(null);
        SlotGravity.Reshading();
        // What falls now may leave no possible move, also after the turn: the board has to be looked at again.
        GameMain.main.shuffleOrder = 0;
    }

    /// <summary>The cell on a side, whatever wall is between.</summary>
    protected Slot? Beside(Side side) => BoardManager.main.GetNearSlot(slot.x, slot.y, side);

    /// <summary>The chip on a side, unless a block is in its cell.</summary>
    protected Chip? FreeChip(Side side) => Beside(side) is { } beside && beside.GetBlock() == null ? beside.GetChip() : null;

    /// <summary>An effect at a place, for some seconds or until it is given back; none where there is no such effect.</summary>
    protected static SceneObject? ShowEffect(SpawnStringEffectType type, Vector3 at, float seconds = 0) =>
        SpawnStringEffect.GetSpawnEffectObject(type).ShowAt(at, seconds);

    /// <summary>The same for what plays on the board.</summary>
    protected static SceneObject? ShowPlay(SpawnStringGamePlayingType type, Vector3 at, float seconds = 0) =>
        SpawnStringGamePlaying.GetSpawnObject(type).ShowAt(at, seconds);

    /// <summary>An effect that moves and goes with an object.</summary>
    protected static SceneObject? ShowEffectOn(Transform parent, SpawnStringEffectType type, Vector3 offset, float seconds = 0)
    {
        if (SpawnStringEffect.GetSpawnEffectObject(type) is not { } effect) return null;
        effect.Transform.HangIn(parent, offset);
        if (seconds > 0) SpawnPool.Despawn(effect, seconds);
        return effect;
    }
}
