namespace VelvetEngine;

/// <summary>Shows sprites one after another on the sprite renderer or image of its object. At the end of a single run it switches itself off.</summary>
public sealed class FrameAnimation : Animated
{
    private float passed;
    private bool hasEnded;

    public List<Sprite> Frames { get; set; } = [];

    /// <summary>Below 0 it runs backwards.</summary>
    public float FramesPerSecond { get; set; } = 30;

    public bool Loop { get; set; } = true;

    /// <summary>The number of the shown frame.</summary>
    public int Index { get; set; }

    public bool IsPlaying => Enabled && !IsPaused;
    public bool IsPaused { get; private set; }

    /// <summary>Goes on, or begins anew when it has run to its end.</summary>
    public void Play()
    {
        if (hasEnded) Rewind();
        IsPaused = false;
        Enabled = true;
    }

    public void Pause() => IsPaused = true;

    /// <summary>Shows the first frame, or the last one when it runs backwards.</summary>
    public void Rewind()
    {
        Index = FramesPerSecond < 0 ? Frames.Count - 1 : 0;
        passed = 0;
        hasEnded = false;
        Show();
    }

    private protected override void Animate(float seconds)
    {
        if (IsPaused || Frames.Count == 0 || FramesPerSecond == 0) return;
        var length = 1 / MathF.Abs(FramesPerSecond);
        passed += seconds;
        while (passed >= length - 0.0001f && Enabled)
        {
            passed -= length;
            Advance(FramesPerSecond < 0 ? -1 : 1);
        }
        Show();
    }

    private void Advance(int by)
    {
        var next = Index + by;
        if (next >= 0 && next < Frames.Count) Index = next;
        else if (Loop) Index = next < 0 ? Frames.Count - 1 : 0;
        else (hasEnded, Enabled) = (true, false);
    }

    private void Show()
    {
        if (Index < 0 || Index >= Frames.Count) return;
        if (Owner.Get<SpriteRenderer>() is { } renderer) renderer.Sprite = Frames[Index];
        else if (Owner.Get<Image>() is { } image) image.Sprite = Frames[Index];
    }
}
