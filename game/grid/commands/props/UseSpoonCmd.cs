/*
 * Shows the spoon with its particles, waits, then clears the target cell over several updates. The
 * field clearing tells the two phases apart: while it is null Update runs the delay down to
 * Strike, which sets it, and from then on each Update makes one hit until HitOnce returns false.
 */
using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>The spoon comes down on a cell and takes whatever it holds.</summary>
public sealed class UseSpoonCmd(CellModel target) : BaseCommand
{
    private const float Size = 0.6f;

    private float delay = GameConfig.PROP_SPOON_TIME;
    private CellClearing? clearing;

    public override void Start()
    {
        // Without effects only the display is skipped; Update still strikes on time.
        if (Effects is not { } effects) return;
        var holder = new SceneObject("parent");
        holder.Transform.SetParent(effects.gridEffectsHolder, false);
        // The holder goes after 3 seconds, later than its parts at 1.5 and 2.
        holder.RunActions(new JxDelayTime(3), new JxDestroy(0));
        Show(AssetUtility.CreateUsePropAnim("item0"), holder, 0, 1.5f);
        Show(AssetUtility.InstantiatePrefab("Effects/Particle/item0/item0"), holder, -1, 2);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (clearing != null)
        {
            if (!clearing.HitOnce()) Done();
            return;
        }
        delay -= deltaTime;
        if (delay < 0) Strike();
    }

    private void Strike()
    {
        CameraShake.Current?.StartShake(0);
        // A magic mirror jelly must become a horizontal bomb before the clearing is created for
        // its cell.
        if (target.element is { IsJellyOrMarkedJelly: true, color: ElementColor.MagicMirror } mirror)
        {
            (mirror.type, mirror.subType) = (ElementType.Bomb, (int)BombType.Horizontal);
            mirror.ResetProperties();
        }
        // The first hit falls in the next Update.
        clearing = new(target, ElimSource.Spoon);
        Sound?.UsePropSpoon();
    }

    /// <summary>Positions below the holder are cells.</summary>
    private void Show(SceneObject? part, SceneObject holder, float depth, float seconds)
    {
        if (part == null) return;
        part.Transform.SetParent(holder.Transform, false);
        part.Transform.LocalScale = new(Size, Size, Size);
        part.Transform.LocalPosition = new(target.col, target.row, depth);
        part.RunActions(new JxDelayTime(seconds), new JxDestroy(0));
    }
}
