namespace Velvet.ChipCore;

/// <summary>Marks the floor below blocks that stay, where a level spreads jam.</summary>
public sealed partial class Slot
{
    /// <summary>How: 0 not at all, 1 as jam, 2 as dug earth, 3 as a tray.</summary>
    public static int jellyModeTileTestLogicIndex { get; set; }

    [Fresh] public SpriteRenderer? EmptyLayer { get; private set; }

    public void GenerateEmptyLayer()
    {
        EmptyLayer = jellyModeTileTestLogicIndex switch
        {
            1 => NewLayer("JellyLayer"),
            2 => PictureOf("Obstacle_D_Blank"),
            3 => PictureOf("Obstacle_pastrybag_tray"),
            _ => null,
        };
        if (EmptyLayer == null) return;
        if (jellyModeTileTestLogicIndex == 3) (EmptyLayer!.Transform.LocalScale, EmptyLayer.SortingOrder) = (new(1.1f, 1.1f, 1), -150);
        DisableEmptyLayer();
    }

    public void EnableEmptyLayer() => ShowEmptyLayer(true);
    public void DisableEmptyLayer() => ShowEmptyLayer(false);

    private void ShowEmptyLayer(bool isShown)
    {
        if (EmptyLayer != null) EmptyLayer.Owner.Active = isShown;
    }

    /// <summary>Takes the picture out of its block.</summary>
    private SpriteRenderer PictureOf([Names<SceneObject>(ContentAssistant.Folder)] string block)
    {
        var whole = ContentAssistant.main.GetItem(block, Transform);
        var picture = whole.GetBelow<SpriteRenderer>()!;
        picture.Transform.HangIn(Transform, default);
        World.Destroy(whole);
        return picture;
    }
}
