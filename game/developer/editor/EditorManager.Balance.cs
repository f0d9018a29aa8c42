namespace Velvet.Developer;

/// <summary>Lets programs play the stage many times, and shows how often they win. The result stays, and is marked as old once the stage has changed.</summary>
public sealed partial class EditorManager
{
    public const int Games = 500;

    private string balanced = "";
    private int balancedMoves;

    /// <summary>None where nobody can play, as without the developers' programs.</summary>
    public static IStagePlayers? Players { get; set; }

    [Fresh] public StageBalance Balance { get; } = new();

    /// <summary>The stage has changed since it was played.</summary>
    public bool IsBalanceOld => balanced != History.Now;

    public void PlayMany()
    {
        if (Players is null || Faults.Count > 0) return;
        Balance.Clear(balancedMoves);
        (balanced, balancedMoves) = (History.Now, Moves);
        Players.Play(StageWriter.Write(CSD, reduction: Reduction), Games, moves =>
        {
            Balance.Note(moves);
            Version++;
        });
        Version++;
    }

    protected override void OnDestroyed() => Players?.Stop();
}
