/*
 * Keeps what is known of the rating request and carries it through JSON, under "playerRate" in the
 * player's file.
 */
namespace Velvet.Players;

/// <summary>How far the player has been asked to rate the game.</summary>
public sealed class PlayerRateStatus
{
    public int Times { get; set; }
    public bool TriggerOnAnyTaskFinished { get; set; }
    public bool NeedPopUpBox { get; set; }

    public void Reset() => (Times, TriggerOnAnyTaskFinished, NeedPopUpBox) = (0, false, false);

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        // The keys are not all named like the properties; DeserializeFromJson must use the same
        // three, or saved values no longer come back.
        json["playerRateTimes"] = Times;
        json["triggerOnTask"] = TriggerOnAnyTaskFinished;
        json["needPopUpBox"] = NeedPopUpBox;
        return json;
    }

    public void DeserializeFromJson(JxJSONObject json)
    {
        Times = json.GetInt("playerRateTimes");
        TriggerOnAnyTaskFinished = json.GetBool("triggerOnTask");
        NeedPopUpBox = json.GetBool("needPopUpBox");
    }
}
