/*
 * Dyes a piece in two stages: Start plays the explosion on the old view, and once ExplodeTime has
 * passed Dye recolours the same model and gives it a new view. The command ends after 0.167 + 0.4
 * = 0.567 seconds.
 */
namespace Velvet.GridCore;

/// <summary>A rug dyes the piece on it.</summary>
public sealed class DyeRugTakeEffectCmd(CellModel cell) : BaseCommand
{
    private const string Splash = "Effects/Particle/dye_rug/dye_rug_";
    private const float ExplodeTime = 0.167f;
    private const float DoneDelay = 0.4f;
    private const float ParticleEffectTime = 1.3f;

    /// <summary>
    /// Colour and piece are read at creation, so the cell must hold both a rug and an element by
    /// then.
    /// </summary>
    private readonly ElementColor colorToDye = cell.dyeRug!.color;
    private readonly ElementModel element = cell.element!;
    private Element? newView;
    private bool isDyed;
    private float timeCount;

    public override void Start()
    {
        GridView?.GetElement(element)?.ShowAnim("explode", false);
        EffectController.current?.ShowEffectAndDestroy(Splash + (int)colorToDye, element.row, element.col, 0, ParticleEffectTime);
    }

    public override void Update(float deltaTime)
    {
        timeCount += deltaTime;
        // The flag keeps this to one call. A single long frame of 0.6 seconds dyes the piece and
        // ends the command in the same Update.
        if (!isDyed && timeCount > ExplodeTime) Dye();
        if (timeCount <= ExplodeTime + DoneDelay) return;
        newView?.ShowStillAnim();
        Done();
    }

    private void Dye()
    {
        isDyed = true;
        // The old view has to go before AddElement, as both are tied to the same element.
        GridView?.DestroyItem(GridView.GetElement(element), true);
        element.color = colorToDye;
        newView = GridView?.AddElement(element);
        newView?.ShowBombAnim();
    }
}
