using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Shows one word of several, for two seconds.</summary>
public sealed class Text_Ani : Component
{
    private const float Stay = 2;

    /// <summary>Seconds for which a word can be read before it makes room for others, and in which it fades then.</summary>
    private const float ReadingTime = 0.9f, FadeTime = 0.2f;

    private float begin;

    public List<SceneObject> text_spr { get; init; } = [];

    private FadeGroup Fading => Owner.GetOrAdd<FadeGroup>();

    public void SetTextAni(int index)
    {
        Restore();
        if (index < 0 || index >= text_spr.Count) return;
        begin = Clock.Now;
        text_spr[index].Active = true;
        CallLater(Restore, Stay);
    }

    /// <summary>Over when there is room for other words.</summary>
    public IEnumerator MakeRoom()
    {
        if (!text_spr.Exists(static word => word.Active)) yield break;
        yield return Wait.Seconds(float.Max(0, begin + ReadingTime - Clock.Now));
        yield return Tween.Fade(Fading, 0, FadeTime);
        Restore();
    }

    public void Restore()
    {
        CancelCalls();
        Fading.Alpha = 1;
        foreach (var word in text_spr) word.Active = false;
    }
}
