namespace Velvet.Extras;

public static class SteadyElementBorderFactory
{
    /// <summary>An outline for cells of the board, drawn with the tiles of a picture.</summary>
    public static SceneObject Create(string name, [Names<Sprite>] string texturePath, Material material) =>
        new(name) { new SteadyElementBorder { borderTexture = Resources.Picture(texturePath), borderMaterial = material } };
}
