namespace Velvet.Players;

/// <summary>Who the player is to a server.</summary>
public sealed partial class UserModel
{
    private readonly HashSet<string> changeDevIds = [];
    private string deviceId = "", socialId = "";

    public string devId
    {
        get => deviceId;
        set
        {
            deviceId = value;
            if (!CurrUser) return;
            ChangeUID();
            EventManager.ExecuteEvent(DEVIDChangeEvent, value);
        }
    }

    public string fbId
    {
        get => socialId;
        set
        {
            socialId = value;
            if (!CurrUser) return;
            (got1stConnGiftServer, fbName) = (Got1stConnGiftState.Unknow, "");
            MarkChanged();
            ChangeUID();
        }
    }

    public string fbName { get; private set; } = "";
    public PlatformType loginPlatform { get; private set; }

    /// <summary>The number of the copy that the server has; -1 for none.</summary>
    public int SyncNum { get; set; }

    /// <summary>There are changes that the server doesn't know.</summary>
    public bool SyncIsDirty { get; set; }

    /// <summary>Those changes are on their way. Who closes the game now never hears whether they have arrived, so the file calls them unknown.</summary>
    public bool IsBeingSent { get; set; }
    public Got1stConnGiftState got1stConnGiftServer { get; set; }

    /// <summary>The gift for the first social login was given on this device.</summary>
    public bool got1stConnGiftClient { get; set; }

    private bool IsConnectGiftGot => got1stConnGiftClient || got1stConnGiftServer == Got1stConnGiftState.Got;

    public int currentVisitCount { get; set; }
    public int visitOtherCount { get; set; }

    /// <summary>-1 before the first visits are known.</summary>
    public int lastVisitCount { get; private set; } = -1;

    /// <summary>The player has seen all visits.</summary>
    public void ResetlastVisitCount() => lastVisitCount = currentVisitCount;

    /// <summary>Another account plays on: what belonged to the last one is asked for anew.</summary>
    public void ChangeUID()
    {
        (lastVisitCount, SyncNum) = (-1, -1);
        foreach (var part in Parts) part.ChangeAccount?.Invoke(this);
        ChangeDataModelsUID();
        EventManager.ExecuteEvent(UIDChangeEvent);
    }

    private void ResetAccount()
    {
        (SyncNum, SyncIsDirty) = (-1, false);
        (deviceId, socialId, fbName, loginPlatform) = ("", "", "", PlatformType.None);
        got1stConnGiftServer = Got1stConnGiftState.Unknow;
        changeDevIds.Clear();
        (currentVisitCount, visitOtherCount, lastVisitCount) = (0, 0, -1);
    }
}
