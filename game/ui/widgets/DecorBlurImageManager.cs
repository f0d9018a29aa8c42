namespace Velvet.Ui;

/// <summary>A place as it was seen last, blurred, a quarter as wide and high as the screen.</summary>
public static class DecorBlurImageManager
{
    private const int Share = 4, Rounds = 3;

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
        targetTexture.PaintBlurred(GetSourceTexture(), Rounds, material);
        return targetTexture;
    }

    private static RenderTexture New(string name) => new(name, Screen.Width / Share, Screen.Height / Share);
}
