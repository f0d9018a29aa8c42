namespace Velvet.Services;

/// <summary>A saved game that a server kept, and who is told whether it was taken.</summary>
public sealed record UserSyncChooseBoxData(JxJSONObject serverJS, Action<bool>? action)
{
    public void TiggerAction(bool chooseServer) => action?.Invoke(chooseServer);
}
