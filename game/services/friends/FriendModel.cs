/*
 * Keeps what is known about one friend of a user, and turns it into JSON and back. New ids and
 * highest levels are announced through ModelBinder if that user is the current one, and the end of
 * a server request through waitingServerOverEvent. Loading uses the same setters, so it announces
 * too. A field missing from the JSON keeps its value, except that an empty name or a zero avatar
 * is replaced.
 */
using System.Globalization;
using JxCore;

namespace Velvet.Services;

/// <summary>
/// The values are bits: 2 and 4 together give 6, which is All.
/// </summary>
public enum FriendType
{
    Facebook = 2,

    /// <summary>Friends of this game alone.</summary>
    Xw = 4,
    All = 6,
}

/// <summary>A friend of a player.</summary>
public sealed class FriendModel(UserModel user)
{
    private readonly Dictionary<int, int> levels = [];
    private string id = "";
    private string name = "";
    private int maxLevel;
    private bool waitingServer;

    public string Name
    {
        get => name;
        // An empty name is exchanged for the text that GetObjectName gives for P0. The field
        // itself starts empty until the first assignment.
        set => name = value.Length > 0 ? value : UserModel.GetObjectName("P0", null);
    }

    /// <summary>What others see: the name of the social network, or the one that the player has chosen.</summary>
    public string AutomaticName => FbName.Length > 0 ? FbName : SwearWordsConfig.Current.SwearWordsFilter(Name);

    public string FbName { get; set; } = "";
    public string FbId { get; set; } = "";
    public bool IsFbFriend { get; set; }

    /// <summary>The friend has been sent a gift.</summary>
    public bool GiftSended { get; set; }

    /// <summary>The friend has been asked for one.</summary>
    public bool GiftAsked { get; set; }
    public int AvatarId { get; set; }
    public string MaxRoom { get; set; } = "";

    public string Id
    {
        get => id;
        set
        {
            id = value;
            // Sent after the id is stored, so that the notice carries the new one.
            if (user.CurrUser) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserFriends), id);
        }
    }

    public int MaxLevel
    {
        get => maxLevel;
        set
        {
            maxLevel = value;
            if (user.CurrUser) ModelBinder.OnPropChanged(nameof(ModelPropKey.FriendMaxLevel), id);
        }
    }

    /// <summary>The server has been asked about this friend and has not answered yet.</summary>
    public bool WaitingServer
    {
        get => waitingServer;
        set
        {
            // Only the step from true to false raises the event; setting false twice is silent.
            // The new value is stored before the call, so a handler already reads false.
            var isOver = waitingServer && !value;
            waitingServer = value;
            if (isOver) waitingServerOverEvent?.Invoke();
        }
    }

    /// <summary>The answer has come.</summary>
    public Action? waitingServerOverEvent { get; set; }

    /// <summary>
    /// IsFbFriend alone divides the friends, so each one is either Facebook or Xw, and also All. An
    /// undefined value such as 0 matches nobody.
    /// </summary>
    public bool isFriendType(FriendType friendType) => friendType switch
    {
        FriendType.Facebook => IsFbFriend,
        FriendType.Xw => !IsFbFriend,
        FriendType.All => true,
        _ => false,
    };

    /// <summary>
    /// A level without a score gives 0, just as a stored score of 0 does.
    /// </summary>
    public int GetLevelScore(int level) => levels.GetValueOrDefault(level);
    /// <summary>
    /// The last score wins, even if it is lower than the one before.
    /// </summary>
    public void UpdateLevelScore(int level, int score) => levels[level] = score;

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["id"] = Id;
        json["name"] = Name;
        json["fbName"] = FbName;
        json["maxLevel"] = MaxLevel;
        json["fbId"] = FbId;
        json["isFbFriend"] = IsFbFriend;
        json["giftSended"] = GiftSended;
        json["giftAsked"] = GiftAsked;
        json["avatarId"] = AvatarId;
        json["maxRoom"] = MaxRoom;
        // JSON keys are text, so level 12 is written as "12". The invariant culture keeps that
        // form the same on every device, and DeserializeFromJson parses it back.
        json["levels"] = JsonParts.From(levels.Select(static pair => KeyValuePair.Create(pair.Key.ToString(CultureInfo.InvariantCulture), pair.Value)));
        return json;
    }

    public void DeserializeFromJson(JxJSONObject json)
    {
        // Has to come before MaxLevel, whose notice carries the id and would otherwise name the
        // old one.
        Id = json.GetString("id", Id);
        // A new friend whose JSON has no name passes its own empty one to the setter, and so gets
        // the name for P0.
        Name = json.GetString("name", Name);
        FbName = json.GetString("fbName", FbName);
        MaxLevel = json.GetInt("maxLevel", MaxLevel);
        FbId = json.GetString("fbId", FbId);
        IsFbFriend = json.GetBool("isFbFriend", IsFbFriend);
        GiftSended = json.GetBool("giftSended", GiftSended);
        GiftAsked = json.GetBool("giftAsked", GiftAsked);
        // Zero counts as no avatar: a 0, whether read or kept, becomes a random number, while a 7
        // stays 7.
        AvatarId = json.GetInt("avatarId", AvatarId) is not 0 and var avatar ? avatar : JxRandom.GetRandomInt(1, GameConfig.AVATAR_COUNT);
        MaxRoom = json.GetString("maxRoom", MaxRoom);
        // Without this entry the scores so far stay. With it, even if it is empty, they are
        // replaced as a whole and not merged.
        if (!json.TryGet("levels", out var levels)) return;
        this.levels.Clear();
        foreach (var (level, score) in levels.Members()) this.levels[StringUtil.TryParseString(level, 0)] = score.i;
    }
}
