namespace Velvet.ChipCore;

/// <summary>A piece that sits in a cell, falls, is swapped, matched and crushed. The cell owns it; it finds its way there by itself.</summary>
public partial class Chip : AnimationObject, IPooled
{
    /// <summary>Seconds that a chip of a match takes to fly into the power that it becomes part of, and after which it is gone.</summary>
    public const float combineBombDuration = 0.2f;
    private const float CombineBombDuration = 0.175f;

    /// <summary>By the number that its template carries: how much a match with it is worth.</summary>
    private static readonly int[] Potentials = [1, 7, 12, 5];

    public ChipType chipType;

    /// <summary>The number of its colour; -1 for none.</summary>
    public int id = -1;
    public int powerId;

    /// <summary>False for what no hit takes from the board, only a way out.</summary>
    public bool destroyable = true;

    /// <summary>The level cannot be won without it: nothing else may take its place.</summary>
    public bool IsNeeded => !destroyable || chipType == ChipType.NumberChocolate;

    /// <summary>May fall; not while it comes to be or goes.</summary>
    [Fresh] public bool canMove = true;

    /// <summary>On its way out; nothing starts a second one.</summary>
    [Fresh] public bool destroying;

    /// <summary>Plays its power inside another one and owns no cell.</summary>
    [Fresh] public bool isCandyMix;

    /// <summary>Carried by a crow.</summary>
    [Fresh] public bool isLockOnCrowMove;
    [Fresh] public MagicalCrow? targetAttakMagicCrow;

    /// <summary>The swap that moved it last; 0 for none.</summary>
    [Fresh] public int movementID;

    /// <summary>Seconds before it flies to its goal.</summary>
    [Fresh] public float collectDelayTime;

    /// <summary>The cell that owns it; none off the board.</summary>
    [Fresh] public SlotForChip? parentSlot;

    /// <summary>Runs once when it goes back to its pool.</summary>
    [Fresh] public Action? CrushAction;

    private bool isMatching;

    /// <summary>What moves its picture; none for pieces that move by themselves.</summary>
    protected LookAnimator? aniController => animator;

    /// <summary>The level waits for it.</summary>
    public bool IsMatching
    {
        get => isMatching;
        set
        {
            if (value == isMatching) return;
            isMatching = value;
            GameMain.main.matching = Math.Max(0, GameMain.main.matching + (value ? 1 : -1));
        }
    }

    /// <summary>Flies into a power.</summary>
    protected bool isCombineBomb { get; private set; }

    public static int GetPotential(int powerId) => powerId >= 0 && powerId < Potentials.Length ? Potentials[powerId] : 0;
    public int GetPotential() => GetPotential(powerId);

    /// <summary>Whether it can be part of a match now. While others fall it has to rest, with no gap beside it.</summary>
    public bool IsMatchable()
    {
        if (id < 0 || destroying || isCombineBomb || !canMove) return false;
        if (GameMain.main.gravity == 0) return true;
        if (parentSlot == null || move || velocity != 0 || !IsHome) return false;
        foreach (var side in Utils.straightSides)
            if (parentSlot[side] is { gravity: true } near && !near.GetShadow() && near.GetChip() == null) return false;
        return true;
    }

    /// <summary>Swaps it with its neighbour.</summary>
    public void Swap(Side side)
    {
        if (parentSlot != null && parentSlot[side] is { } near) AnimationAssistant.main.SwapTwoItem(this, near.GetChip(), side);
    }

    /// <summary>Leaves its cell, which may have taken in another piece meanwhile.</summary>
    public void ParentRemove()
    {
        if (parentSlot != null && parentSlot.chip == this) parentSlot.Clear();
        parentSlot = null;
    }

    public virtual void OnSpawned()
    {
        (CrushAction, movementID, isMatching, collectDelayTime) = (null, 0, false, 0);
        (destroying, isCandyMix, isCombineBomb, isLockOnCrowMove, isCollected, IsMuteki) = (false, false, false, false, false, false);
        (targetAttakMagicCrow, isComingIn, isPlayingClickAnimation) = (null, false, false);
        Transform.LocalScale = Vector3.One;
        BeginFall();
        Utils.EnableAllSpriteRenderer(Owner);
    }

    public virtual void OnDespawned()
    {
        CrushAction?.Invoke();
        IsMatching = false;
        EndFall();
        ParentRemove();
    }

    /// <summary>Its template is seen only when its making is over.</summary>
    public virtual void ShowCreateEffect()
    {
        Transform.LocalScale = baseScale;
        Utils.DisableAllSpriteRenderer(Owner);
    }

    protected override void OnFrame()
    {
        RunDrop();
        RunMuteki();
    }
}
