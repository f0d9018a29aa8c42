using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>The coin that the player's truck throws to the gold of a result; then the new truck may come.</summary>
public sealed class GoldPlueAni : Component
{
    private const string Fly = "Fly";
    private const float FlightTime = 0.45f;

    public GameResultPop m_gameresultpop { get; set; } = null!;

    public static Icon NewCoin() => new("Truck gold", "icons/coin", At(0, 0, 84, 84))
    {
        new ClipPlayer
        {
            Clips =
            {
                new Clip(Fly, FlightTime).MoveAnchored("", (0, new(-228, 30)), (0.18f, new(-300, 110)), (FlightTime, new(-372, -214)))
                    .Call<GoldPlueAni>(FlightTime, static coin => coin.truckgoldplusaniend()),
            },
        },
        new GoldPlueAni(),
    };

    public void Begin()
    {
        Owner.Active = true;
        Get<ClipPlayer>()!.Play(Fly);
    }

    /// <summary>Nothing flies, and nothing follows.</summary>
    public void Rest()
    {
        Get<ClipPlayer>()!.Stop();
        Owner.Active = false;
    }

    public void truckgoldplusaniend()
    {
        Owner.Active = false;
        m_gameresultpop.goldplussetting();
        m_gameresultpop.RewardFoodTruckPop();
    }
}
