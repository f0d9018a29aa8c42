namespace Velvet.Developer;

/// <summary>Plays an edited stage many times, elsewhere, so that its designer learns how hard it is.</summary>
public interface IStagePlayers
{
    /// <summary>Begins anew with the text of a stage. Each game tells the moves that it took, none when it could not be won.</summary>
    void Play(string level, int games, Action<int?> tell);

    void Stop();
}
