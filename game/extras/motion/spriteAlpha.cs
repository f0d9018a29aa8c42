namespace Velvet.Extras;

/// <summary>Lets its picture appear; the first half of the time it is not seen yet.</summary>
public sealed class spriteAlpha : Component
{
    private const float Time = 0.2f, From = -1;

    protected override void OnFirstFrame()
    {
        var picture = Get<Image>()!;
        Tween.Run(Time, share => picture.Color = picture.Color.WithA(Numbers.Clamp01(Numbers.Lerp(From, 1, share)))).On(picture);
    }
}
