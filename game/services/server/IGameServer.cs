namespace Velvet.Services;

/// <summary>Where requests of the game go, and where their answers come from. Both are JSON texts.</summary>
public interface IGameServer
{
    /// <param name="request">Names what is asked for as "cmd", and who asks as "devId" and "fbId".</param>
    /// <param name="answered">Gets 0 and the answer, or another number for a failure. Who hears nothing within ten seconds takes it for one, too.</param>
    void Ask(string request, Action<int, string?> answered);
}
