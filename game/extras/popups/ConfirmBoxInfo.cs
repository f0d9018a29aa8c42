namespace Velvet.Extras;

/// <summary>What a confirm box asks, and how much of what is at stake.</summary>
public sealed class ConfirmBoxInfo : AlertInfo
{
    public int num { get; init; }
    public Sprite? icon { get; init; }
}
