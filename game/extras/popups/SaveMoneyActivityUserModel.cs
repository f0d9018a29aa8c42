using Velvet.Activities;

namespace Velvet.Extras;

/// <summary>What the pig on the hill has saved.</summary>
public sealed class SaveMoneyActivityUserModel : ActivityUserModel
{
    public int money;

    /// <summary>As it stood before the last win, so that the rest can be seen to drop in.</summary>
    public int lastMoney;
    public bool hasAutoPopup;

    public void AddMoney(int amount, bool updateLastMoney)
    {
        if (updateLastMoney) lastMoney = money;
        money += amount;
    }

    public override void Reset()
    {
        base.Reset();
        (money, lastMoney, hasAutoPopup) = (0, 0, false);
    }

    public override JxJSONObject SerializeToJson()
    {
        var data = base.SerializeToJson();
        data["money"] = money;
        data["lastMoney"] = lastMoney;
        data["hasAutoPopup"] = hasAutoPopup;
        return data;
    }

    public override void DeserializeFromJson(JxJSONObject? data)
    {
        base.DeserializeFromJson(data);
        if (data is null) return;
        (money, lastMoney, hasAutoPopup) = (data.GetInt("money"), data.GetInt("lastMoney"), data.GetBool("hasAutoPopup"));
    }
}
