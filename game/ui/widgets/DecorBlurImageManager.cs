namespace Velvet.Ui;

/// <summary>A place as it was seen last, blurred, a quarter as wide and high as the screen.</summary>
public static class DecorBlurImageManager
{
    private const int Share = 4;

    /// <summary>Each round reaches farther than the one before.</summary>
    private const int Rounds = 3;

    private static RenderTexture? sourceTexture;
    private static RenderTexture? targetTexture;

    static DecorBlurImageManager() => World.OnReset(static () => (sourceTexture, targetTexture) = (null, null));

    /// <summary>Something was drawn that can be blurred.</summary>
    public static bool HasSource => sourceTexture is not null;

    /// <summary>What is drawn into this is blurred.</summary>
    public static RenderTexture GetSourceTexture() => sourceTexture ??= New("decor");

    public static RenderTexture ApplyBlur(Material material)
    {
        targetTexture ??= New("decor-blurred");
        var across = RenderTexture.Borrow(targetTexture.Width, targetTexture.Height);
        for (var round = 1; round <= Rounds; round++)
        {
            material.Set("_TexelSize", new Vector4((float)round / targetTexture.Width, (float)round / targetTexture.Height, 0, 0));
            across.Paint(round == 1 ? GetSourceTexture() : targetTexture, material, pass: 0);
            targetTexture.Paint(across, material, pass: 1);
        }
        across.Return();
        return targetTexture;
    }

    private static RenderTexture New(string name) => new(name, Screen.Width / Share, Screen.Height / Share);
}
