using JxCore;
using Velvet.Popups;

namespace Velvet.Players;

/// <summary>The lives of a player on the home map, which come back one by one. Moments are seconds of universal time.</summary>
public sealed class EnergyStatus
{
    private readonly UserModel _user;
    private int _energy;
    private int _unLimitEnergyRemainTime;

    /// <summary>Unlimited seconds that were granted and have not begun.</summary>
    private int _cachedUnlimitedEnergyTime;

    public EnergyStatus(UserModel user)
    {
        _user = user;
        Reset();
    }

    public static int MaxEnergy => CommonConfig.energyMax;

    /// <summary>Seconds until a life is back.</summary>
    public static int MaxEnergyTime => Math.Max(CommonConfig.recoverInterval, 1);

    /// <summary>Seconds until the next life, as of the last look.</summary>
    public int lastEnergyCount { get; private set; }

    /// <summary>The lives that came back while the game did not run.</summary>
    public int OfflineEnergyRecover { get; private set; }

    /// <summary>When the next life began to come back.</summary>
    public long LastEnergyTime { get; set; }

    /// <summary>Up to here the unlimited time has been counted.</summary>
    public long LastUnLimitEnergyTime { get; set; }
    public bool HasShowUnLimitEnergyTips { get; set; }
    public bool NeedShowUnLimitEnergyTips { get; set; }

    /// <summary>The stored lives, whatever is unlimited.</summary>
    public int RealEnegy => _energy;

    public bool IsUnLimitEnergy => UnLimitEnergyRemainTime > 0;
    public bool IsFull => Energy >= MaxEnergy;

    public int Energy
    {
        get => IsUnLimitEnergy ? MaxEnergy : _energy;
        set
        {
            var wasFull = _energy >= MaxEnergy;
            _energy = Math.Clamp(value, 0, MaxEnergy);
            if (wasFull && _energy < MaxEnergy) (LastEnergyTime, lastEnergyCount) = (Now, MaxEnergyTime);
            if (_user.CurrUser) PostEnergy();
        }
    }

    /// <summary>Seconds.</summary>
    public int UnLimitEnergyRemainTime
    {
        get => _unLimitEnergyRemainTime;
        set
        {
            var change = value - _unLimitEnergyRemainTime;
            _unLimitEnergyRemainTime = Math.Max(value, 0);
            ModelBinder.OnPropChanged(nameof(ModelPropKey.UserUnlimitedEnergy), change);
        }
    }

    private static long Now => TimeUtil.GetUTCTimestamp(second: true);

    public void Reset()
    {
        (OfflineEnergyRecover, lastEnergyCount, _cachedUnlimitedEnergyTime) = (0, 0, 0);
        (UnLimitEnergyRemainTime, Energy) = (0, 0);
        (LastEnergyTime, LastUnLimitEnergyTime) = (0, 0);
        HasShowUnLimitEnergyTips = false;
    }

    public void AddEnergy(int num, TrackGotSource trackSource, bool playSound)
    {
        Energy += num;
        if (playSound) SoundManager_N.Instance?.GainLife();
    }

    public void ReduceEnergy(int num)
    {
        if (!IsUnLimitEnergy) Energy -= num;
    }

    public void FullEnergy() => AddEnergy(Math.Max(0, MaxEnergy - _energy), TrackGotSource.none, playSound: true);

    /// <summary>Grants unlimited time, which begins with <see cref="UpdateUnlimitedEnergyTime"/>; seconds below 0 are taken at once.</summary>
    public void AddUnLimitTime(int seconds, TrackGotSource trackSource)
    {
        if (seconds < 0)
        {
            UnLimitEnergyRemainTime += seconds;
            return;
        }
        HasShowUnLimitEnergyTips = NeedShowUnLimitEnergyTips = true;
        _cachedUnlimitedEnergyTime = IsUnLimitEnergy ? _cachedUnlimitedEnergyTime + seconds : seconds;
    }

    public void UpdateUnlimitedEnergyTime(TrackGotSource trackSource)
    {
        LastUnLimitEnergyTime = Now;
        UnLimitEnergyRemainTime += _cachedUnlimitedEnergyTime;
        _cachedUnlimitedEnergyTime = 0;
    }

    /// <summary>Gives back what has come back since the last look. A clock that was set back gives and takes nothing.</summary>
    public void RecoverLife(bool login)
    {
        if (IsUnLimitEnergy) CountUnlimitedTime();
        if (IsFull) return;
        var now = Now;
        LastEnergyTime = Math.Min(LastEnergyTime, now);
        var (regained, rest) = Math.DivRem(now - LastEnergyTime, MaxEnergyTime);
        if (regained > 0)
        {
            var before = Energy;
            LastEnergyTime = now - rest;
            AddEnergy((int)Math.Min(regained, MaxEnergy), TrackGotSource.none, playSound: false);
            if (login) OfflineEnergyRecover = Energy - before;
        }
        var next = MaxEnergyTime - (int)rest;
        if (regained == 0 && next == lastEnergyCount) return;
        lastEnergyCount = next;
        PostEnergy();
    }

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["energy"] = _energy;
        json["lastEnergyTime"] = $"{LastEnergyTime}";
        json["unLimitEnergyRemainTime"] = _unLimitEnergyRemainTime;
        json["lastUnLimitEnergyTime"] = $"{LastUnLimitEnergyTime}";
        return json;
    }

    public void DeserializeFromJson(JxJSONObject json)
    {
        Energy = json.GetInt("energy", _energy);
        LastEnergyTime = TimeUtil.GetFixUTCTimestamp(json.GetLong("lastEnergyTime", LastEnergyTime), second: true);
        LastUnLimitEnergyTime = TimeUtil.GetFixUTCTimestamp(json.GetLong("lastUnLimitEnergyTime", LastUnLimitEnergyTime), second: true);
        UnLimitEnergyRemainTime = json.GetInt("unLimitEnergyRemainTime", _unLimitEnergyRemainTime);
    }

    private static void PostEnergy() => ModelBinder.OnPropChanged(nameof(ModelPropKey.UserEnergy));

    /// <summary>The lives are full when the unlimited time ends.</summary>
    private void CountUnlimitedTime()
    {
        var now = Now;
        var passed = now - LastUnLimitEnergyTime;
        LastUnLimitEnergyTime = now;
        if (passed > 0) UnLimitEnergyRemainTime -= (int)Math.Min(passed, UnLimitEnergyRemainTime);
        if (!IsUnLimitEnergy) Energy = MaxEnergy;
    }
}
