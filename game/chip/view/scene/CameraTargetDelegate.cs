namespace Velvet.ChipCore;

/// <summary>Shows the board as one picture, so that it can fade as a whole. While it is off, the game's camera draws the pieces themselves.</summary>
public sealed class CameraTargetDelegate : Component
{
    /// <summary>The game's camera leaves out what lies here.</summary>
    public const int BoardLayer = RenderLayers.Studios + 2;

    private readonly Camera targetCamera = new() { Layers = 1 << BoardLayer, Enabled = false };
    private readonly SpriteRenderer picture = new() { Enabled = false };

    /// <summary>The camera that the game is seen through.</summary>
    public required Camera renderCamera { get; init; }

    /// <summary>Its "_Color" is that of the whole board.</summary>
    public Material GetMaterial() => picture.OwnMaterial;

    public Texture? GetTexture() => targetCamera.Target;

    public void Switch(bool isOn)
    {
        if (isOn) Fit();
        targetCamera.Enabled = picture.Enabled = isOn;
        PutPieces(isOn ? BoardLayer : RenderLayers.Default);
    }

    protected override void OnCreate()
    {
        Owner.Add(targetCamera);
        Owner.Add(new SceneObject("Board's picture", new Transform { LocalPosition = new(0, 0, 50) }) { picture });
    }

    /// <summary>What falls onto the board meanwhile belongs to its picture.</summary>
    protected override void OnAfterFrame()
    {
        if (targetCamera.Enabled) PutPieces(BoardLayer);
    }

    protected override void OnDestroyed() => GetTexture()?.Release();

    private static void PutPieces(int layer)
    {
        GameMain.main.Owner.SetRenderLayer(layer);
        BoardManager.main.slotGroup?.SetRenderLayer(layer);
    }

    private void Fit()
    {
        var texture = targetCamera.Target ??= new("board", Screen.Width, Screen.Height);
        targetCamera.Size = renderCamera.Size;
        (picture.Sprite, picture.Height) = (new("Board", texture, new(0, 0, texture.Width, texture.Height)), 2 * renderCamera.Size);
        GetMaterial().Set("_Color", Color.White);
    }
}
