/*
 * Swaps the copier for a jelly in the model at Start, while both views stay on the board for the
 * change. Update counts ChangeTime down and then destroys the copier's view; the particles last a
 * second and so outlive the command.
 */
namespace Velvet.GridCore;

/// <summary>A colour copier becomes a jelly of the colour beside it.</summary>
public sealed class ConvertColorCopierCmd(CellModel cell, ElementColor color) : BaseCommand
{
    private const float ChangeTime = 0.35f;
    private const float EffectTime = 1;

    private Element? copierView;
    private float timeCount = ChangeTime;

    public override void Start()
    {
        var copier = cell.element!;
        var jelly = ElementModel.CreateJelly(color);
        // Fetched before the replacement, while the copier is still the cell's element, and kept
        // for Update to destroy.
        copierView = GridView?.GetElement(copier);
        copierView?.ShowAnim("Mirror_change", false);
        SoundManager_N.Instance?.MirrorTransform();
        Engine.ReplaceElement(copier, jelly, false, false);
        // The flag is true only if a camera exists and the jelly's range lies outside its
        // viewport.
        GridView?.AddElement(jelly, Controller.gridCamera?.viewport.IsIn(jelly.range) == false)?.ShowAnim("change", false);
        EffectController.current?.ShowEffectAndDestroy("Effects/Particle/Mirror/Mirror_1", cell.row, cell.col, 0, EffectTime);
        EffectController.current?.ShowEffectAndDestroy("Effects/Particle/Mirror/Mirror_2", cell.row, cell.col, 0, EffectTime);
    }

    public override void Update(float deltaTime)
    {
        timeCount -= deltaTime;
        if (timeCount >= 0) return;
        GridView?.DestroyItem(copierView, true);
        Done();
    }
}
