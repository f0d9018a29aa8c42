namespace Velvet.Extras;

/// <summary>The blurred picture behind the boards of the decor scenes, a quarter as wide and high as the screen.</summary>
public static class DecorBlurImageManager
{
    private const int Share = 4;

    private static RenderTexture? sourceTexture;
    private static RenderTexture? targetTexture;

    static DecorBlurImageManager() => World.OnReset(static () => (sourceTexture, targetTexture) = (null, null));

    /// <summary>What is drawn into this is blurred.</summary>
    public static RenderTexture GetSourceTexture() => sourceTexture ??= New("decor");

    public static RenderTexture ApplyBlur(Material material)
    {
        targetTexture ??= New("decor-blurred");
        material.Set("_TexelSize", new Vector4(1f / targetTexture.Width, 1f / targetTexture.Height, 0, 0));
        var across = RenderTexture.Borrow(targetTexture.Width, targetTexture.Height);
        across.Paint(GetSourceTexture(), material, pass: 0);
        targetTexture.Paint(across, material, pass: 1);
        across.Return();
        return targetTexture;
    }

    private static RenderTexture New(string name) => new(name, Screen.Width / Share, Screen.Height / Share);
}
