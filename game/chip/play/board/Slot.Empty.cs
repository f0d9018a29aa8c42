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
            3 => NewLayer("Obstacle_pastrybag_tray"),
            _ => null,
        };
        DisableEmptyLayer();
    }

    public void EnableEmptyLayer() => EmptyLayer?.Owner.Active = true;
    public void DisableEmptyLayer() => EmptyLayer?.Owner.Active = false;

    /// <summary>Takes the picture out of its block, and lays it on the floor.</summary>
    private SpriteRenderer PictureOf([Names<SceneObject>(ContentAssistant.Folder)] string block)
    {
        var whole = ContentAssistant.main.GetItem(block, Transform);
        var picture = whole.GetBelow<SpriteRenderer>()!;
        picture.Transform.HangIn(Transform, default);
        picture.SortingOrder = ChipLooks.MilkOrder;
        World.Destroy(whole);
        return picture;
    }
}
