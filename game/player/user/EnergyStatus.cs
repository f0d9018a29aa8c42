using JxCore;

namespace Velvet.Players;

/// <summary>
/// The lives of a player on the home map. Those of who plays are the lives of the record, which one clock gives back everywhere.
/// Moments are seconds of universal time.
/// </summary>
public sealed class EnergyStatus
{
    private readonly UserModel user;

    /// <summary>The lives of somebody else, or of who plays until the record is there.</summary>
    private readonly Stamina own = new();

    /// <summary>Unlimited seconds that were granted and have not begun.</summary>
    private int cachedUnlimitedEnergyTime;

    /// <summary>What the last look has found, of which there is one a second, and when that was.</summary>
    private bool wasUnlimited;
    private int shownEnergy;
    private long lookedAt;

    public EnergyStatus(UserModel user)
    {
        this.user = user;
        Reset();
    }

    public static int MaxEnergy => PlayerData.current is null ? CommonConfig.energyMax : PlayerData.MaxStaminaCount;

    /// <summary>Seconds until a life is back.</summary>
    public static int MaxEnergyTime => Stamina.StaminaFillDuration;

    /// <summary>Seconds until the next life, as of the last look.</summary>
    public int lastEnergyCount { get; private set; }

    /// <summary>The lives that came back while the game did not run.</summary>
    public int OfflineEnergyRecover { get; private set; }

    /// <summary>When the next life began to come back.</summary>
    public long LastEnergyTime
    {
        get => MomentOf(Lives.lastTimeAdded);
        set => Lives.lastTimeAdded = TextOf(value);
    }

    /// <summary>When the unlimited time began to run.</summary>
    public long LastUnLimitEnergyTime
    {
        get => MomentOf(Lives.lastTimeInfinityAdded);
        set => Lives.lastTimeInfinityAdded = TextOf(value);
    }

    public bool HasShowUnLimitEnergyTips { get; set; }
    public bool NeedShowUnLimitEnergyTips { get; set; }

    /// <summary>The stored lives, whatever is unlimited.</summary>
    public int RealEnegy => Lives.count;

    public bool IsUnLimitEnergy => UnLimitEnergyRemainTime > 0;
    public bool IsFull => Energy >= MaxEnergy;

    public int Energy
    {
        get => IsUnLimitEnergy ? MaxEnergy : Lives.count;
        set
        {
            var wasFull = Lives.count >= MaxEnergy;
            Lives.count = Math.Clamp(value, 0, MaxEnergy);
            if (wasFull && Lives.count < MaxEnergy) (LastEnergyTime, lastEnergyCount) = (Now, MaxEnergyTime);
            user.HasChangedRecord = true;
            if (user.CurrUser) PostEnergy();
        }
    }

    /// <summary>Seconds.</summary>
    public int UnLimitEnergyRemainTime
    {
        get => Lives.GetInfinityRemainingTime();
        set
        {
            var change = value - UnLimitEnergyRemainTime;
            if (change > 0) Lives.AddInfinity(change);
            else if (change < 0) Lives.infinityTime += change;
            user.HasChangedRecord = true;
            ModelBinder.OnPropChanged(nameof(ModelPropKey.UserUnlimitedEnergy), change);
        }
    }

    private static long Now => TimeUtil.GetUTCTimestamp(second: true);

    private Stamina Lives => user.CurrUser && PlayerData.current is { } player ? player.stamina : own;

    /// <summary>Empties what is kept here. The lives of who plays stand in the record, and stay.</summary>
    public void Reset()
    {
        (OfflineEnergyRecover, lastEnergyCount, cachedUnlimitedEnergyTime) = (0, 0, 0);
        (HasShowUnLimitEnergyTips, wasUnlimited, lookedAt) = (false, false, 0);
        (own.count, own.infinityTime) = (0, 0);
        own.lastTimeAdded = own.lastTimeInfinityAdded = TextOf(0);
    }

    public void AddEnergy(int num, TrackGotSource trackSource, bool playSound)
    {
        Energy += num;
        if (playSound) UserModel.Sound(PlayerMoment.LifeGained);
    }

    public void ReduceEnergy(int num)
    {
        if (!IsUnLimitEnergy) Energy -= num;
    }

    public void FullEnergy() => AddEnergy(Math.Max(0, MaxEnergy - RealEnegy), TrackGotSource.none, playSound: true);

    /// <summary>Grants unlimited time, which begins with <see cref="UpdateUnlimitedEnergyTime"/>; seconds below 0 are taken at once.</summary>
    public void AddUnLimitTime(int seconds, TrackGotSource trackSource)
    {
        if (seconds < 0)
        {
            UnLimitEnergyRemainTime += seconds;
            return;
        }
        HasShowUnLimitEnergyTips = NeedShowUnLimitEnergyTips = true;
        cachedUnlimitedEnergyTime = IsUnLimitEnergy ? cachedUnlimitedEnergyTime + seconds : seconds;
    }

    public void UpdateUnlimitedEnergyTime(TrackGotSource trackSource)
    {
        UnLimitEnergyRemainTime += cachedUnlimitedEnergyTime;
        cachedUnlimitedEnergyTime = 0;
    }

    /// <summary>Sees, once a second, what has come back since the last look. Lives are full when the unlimited time ends.</summary>
    public void RecoverLife(bool login)
    {
        if (Now is var now && now == lookedAt) return;
        lookedAt = now;
        var lives = Lives;
        wasUnlimited |= lives.infinityTime > 0;
        if (wasUnlimited && !IsUnLimitEnergy) lives.count = MaxEnergy;
        wasUnlimited = IsUnLimitEnergy;
        var (before, next) = (lives.count, lives.GetRemainingTime());
        if (login) OfflineEnergyRecover = lives.count - before;
        if ((shownEnergy, lastEnergyCount) == (Energy, next)) return;
        (shownEnergy, lastEnergyCount) = (Energy, next);
        if (user.CurrUser) PostEnergy();
    }

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["energy"] = RealEnegy;
        json["lastEnergyTime"] = $"{LastEnergyTime}";
        json["unLimitEnergyRemainTime"] = Math.Max(Lives.infinityTime, 0);
        json["lastUnLimitEnergyTime"] = $"{LastUnLimitEnergyTime}";
        return json;
    }

    public void DeserializeFromJson(JxJSONObject json)
    {
        Energy = json.GetInt("energy", RealEnegy);
        LastEnergyTime = json.GetLong("lastEnergyTime", LastEnergyTime);
        Lives.infinityTime = json.GetInt("unLimitEnergyRemainTime", Lives.infinityTime);
        LastUnLimitEnergyTime = json.GetLong("lastUnLimitEnergyTime", LastUnLimitEnergyTime);
    }

    private static void PostEnergy() => ModelBinder.OnPropChanged(nameof(ModelPropKey.UserEnergy));

    private static string TextOf(long moment) => DateTimeUtility.ToText(TimeUtil.FromUTCTimestamp(moment));

    private static long MomentOf(string text) => text.Length == 0 ? 0 : (long)(DateTimeUtility.Get(text) - TimeUtil.UTC_BASE).TotalSeconds;
}
