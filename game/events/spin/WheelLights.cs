namespace Velvet.Activities;

/// <summary>The two halves of the bulbs on the rim shine in turn, faster while the wheel turns.</summary>
public sealed class WheelLights : Component
{
    private const float Slow = 0.7f, Fast = 0.16f;

    public required Icon[] Bulbs { get; init; }
    public bool IsFast { get; set; }

    protected override void OnFrame()
    {
        var lit = (int)(Clock.Now / (IsFast ? Fast : Slow)) % Bulbs.Length;
        foreach (var (i, bulbs) in Bulbs.Index()) bulbs.Item.Active = i == lit;
    }
}
