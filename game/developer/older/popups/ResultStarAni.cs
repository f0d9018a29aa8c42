namespace Velvet.Developer;

/// <summary>A star that falls into its place in a result, and tells when its gold counts, when it has landed and when the next one may come.</summary>
public sealed class ResultStarAni : Component
{
    private const string Fall = "Fall";
    private const float GoldTime = 0.02f, LandingTime = 0.25f, NextTime = 0.35f;

    public GameResultPop m_gameresultpop { get; set; } = null!;

    /// <summary>What plays the fall.</summary>
    public static ClipPlayer NewPlayer() => new()
    {
        Clips =
        {
            new Clip(Fall, NextTime).Scale("", (0, 1.6f), (LandingTime, 1), (NextTime, 1))
                .Call<ResultStarAni>(GoldTime, static star => star.GoldPlusAni())
                .Call<ResultStarAni>(LandingTime, static star => star.starEffect())
                .Call<ResultStarAni>(NextTime, static star => star.NextSartAni()),
        },
    };

    public void Begin() => Get<ClipPlayer>()!.Play(Fall);

    /// <summary>It is in its place, and tells nothing more.</summary>
    public void Rest()
    {
        Get<ClipPlayer>()!.Stop();
        Transform.LocalScale = Vector3.One;
    }

    public void NextSartAni() => m_gameresultpop.ResultStarNext();
    public void GoldPlusAni() => m_gameresultpop.RewardGoldSetting();
    public void starEffect() => m_gameresultpop.starEffect();
}
