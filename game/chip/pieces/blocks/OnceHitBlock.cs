namespace Velvet.ChipCore;

/// <summary>A block that an event hits once, however many matches and blasts of it reach the block. One that was just made is spared.</summary>
public abstract class OnceHitBlock : BlockInterface
{
    private const float CrumbTime = 1;

    /// <summary>The event in which it was made or last hit.</summary>
    public int eventCountBorn;

    /// <summary>Its picture, for those that show how many hits are left.</summary>
    public SpriteRenderer? spriteRenderer;

    /// <summary>One for each number of hits.</summary>
    public List<Sprite> levelSprites = [];

    public override void Initialize()
    {
        base.Initialize();
        eventCountBorn = GameMain.main.eventCount;
    }

    public sealed override void BlockCrush(int fromCrushId, int subId)
    {
        if (destroying || eventCountBorn == GameMain.main.eventCount) return;
        eventCountBorn = GameMain.main.eventCount;
        Hit(fromCrushId, subId);
    }

    protected abstract void Hit(int fromCrushId, int subId);

    /// <summary>Throws crumbs, shakes and shows what is left of it.</summary>
    protected void ShowWorn(int left)
    {
        if (GetCrushPoolObject() is { } crumbs)
        {
            crumbs.Transform.Position = Transform.Position + new Vector3(0, 0, -1);
            DespawnCrushPoolObject(crumbs, CrumbTime);
        }
        if (spriteRenderer is null) return;
        spriteRenderer.Enabled = left > 0;
        if (left > 0) spriteRenderer.Sprite = levelSprites[left - 1];
        if (animator != null) animator.SetTrigger("SetLevelDown");
    }
}
