using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.Services;

/// <summary>
/// The neighbourhood, played by this machine: eight neighbours who ask to be friends, lend lives and visit the wishing trees.
/// It keeps silent while its mood is <see cref="StandInMood.NotReady"/>, and fails in all others but <see cref="StandInMood.Ready"/>.
/// </summary>
public sealed partial class GameServerStandIn : StandIn, IGameServer
{
    private const int Failed = 1, Refused = -1;

    /// <summary>While so many notes wait, nobody writes.</summary>
    private const int MostNotes = 10;

    private const int DaysBetweenRequests = 3;

    /// <summary>So many days are remembered. Whoever has played on fewer days with a clock that was ahead loses none once it is right again.</summary>
    private const int MostDays = 100;

    private const int MostVisitsADay = 3, MostVisitDays = 3;
    private const int MostOpinions = 20;

    private readonly Dictionary<string, Func<JxJSONObject, JxJSONObject?>> answers;
    private NeighbourhoodData? data;

    public GameServerStandIn() => answers = new(StringComparer.Ordinal)
    {
        [nameof(GameServerRequestCmd.getMailList)] = GetMailList,
        [nameof(GameServerRequestCmd.acceptMail)] = request => TakeNotes(request, isAccepted: true),
        [nameof(GameServerRequestCmd.refuseMail)] = request => TakeNotes(request, isAccepted: false),
        [nameof(GameServerRequestCmd.getFriendList)] = _ => GetFriendList(),
        [nameof(GameServerRequestCmd.requestFriend)] = request => Befriend(request.GetString("stranger", "")),
        [nameof(GameServerRequestCmd.deleteFriends)] = DeleteFriends,
        // No neighbour is in a social network.
        [nameof(GameServerRequestCmd.syncFbFriends)] = static _ => JxJSONObject.CreateDict(),
        [nameof(GameServerRequestCmd.sendGift)] = request => Mark(request["receivers"], static (friend, today) => friend.sentDay = today),
        [nameof(GameServerRequestCmd.askGift)] = request => Mark(request["friends"], static (friend, today) => friend.askedDay = today),
        [nameof(GameServerRequestCmd.getUserGiftRecord)] = _ => GetGiftRecord(),
        [nameof(GameServerRequestCmd.getInboxMessages)] = _ => GetGifts(),
        [nameof(GameServerRequestCmd.acceptGift)] = TakeGifts,
        [nameof(GameServerRequestCmd.getVisitsInfo)] = GetVisits,
        [nameof(GameServerRequestCmd.getVisits)] = _ => One("visits", Data.visits.Sum()),
        [nameof(GameServerRequestCmd.visit)] = request => GetHouse(request.GetString("vid", "")),
        [nameof(GameServerRequestCmd.uploadFeedback)] = TakeOpinion,
        [nameof(GameServerRequestCmd.getFrequentlyUpdateData)] = _ => One("got1stFbConnGift", Data.hasFirstGift),
        [nameof(GameServerRequestCmd.getUserFirstFacebookReward)] = _ => One("Rewarded", Data.hasFirstGift),
        [nameof(GameServerRequestCmd.setUserFirstFacebookReward)] = _ => One("Rewarded", Data.hasFirstGift = true),
        [nameof(GameServerRequestCmd.getVaildActivityIDs)] = static _ => List("activityIDs", Runs()),
        [nameof(GameServerRequestCmd.getActivityInfo)] = GetRuns,
        [nameof(GameServerRequestCmd.exchangeDeepLink)] = ExchangeLink,
        [nameof(GameServerRequestCmd.userSyncCheck)] = _ => GetRecord(),
        [nameof(GameServerRequestCmd.user)] = _ => GetRecord(),
        [nameof(GameServerRequestCmd.save)] = SaveRecord,
    };

    /// <summary>For somebody who only tries things out: nothing is written.</summary>
    public bool IsForgetful { get; init; }

    /// <summary>Lets the neighbours live faster.</summary>
    public int DaysAhead { get; set; }

    /// <summary>What links into the game bring, by their keys: codes such as "Diamond-0-100". Each can be exchanged once.</summary>
    public Dictionary<string, string[]> LinkAwards { get; } = [];

    private static string FilePath => $"{Folders.PlayerData}/neighbourhood.json";
    private int Today => DateOnly.FromDateTime(TimeUtil.GetNow()).DayNumber + DaysAhead;

    private static int Now => (int)Math.Min(TimeUtil.GetUTCTimestamp(second: true), int.MaxValue);

    /// <summary>Only used once <see cref="IsInReach"/> is true.</summary>
    private NeighbourhoodData Data => data!;

    /// <summary>The neighbours are there when it is known what they have said and done so far: their file, or its copy, can be read.</summary>
    private bool IsInReach => (data ??= IsForgetful ? new() : Read()) is not null;

    /// <summary>Saves the neighbours together with the player: both belong to the same game.</summary>
    [ModuleInitializer]
    internal static void Listen() => PlayerFiles.Saved += static () => (GameServerHelper.Server as GameServerStandIn)?.Save();

    public void Ask(string request, Action<int, string?> answered)
    {
        if (Mood != StandInMood.NotReady) Later(() => Answer(request, answered));
    }

    private void Answer(string text, Action<int, string?> answered)
    {
        if (Mood != StandInMood.Ready || !IsInReach || JxJSON.Deserialize(text, omitError: true) is not { isDict: true } request)
        {
            answered(Mood == StandInMood.NoFill ? Refused : Failed, null);
            return;
        }
        if (!answers.TryGetValue(request.GetString("cmd", ""), out var find) || find(request) is not { } answer)
        {
            answered(Refused, null);
            return;
        }
        (answer["devId"], answer["fbId"]) = (request.GetString("devId", ""), request.GetString("fbId", ""));
        Save();
        answered(0, answer.ToString());
    }

    /// <summary>
    /// Most questions change nothing, so it writes only what differs from the file, which may have gone, or come from another game, meanwhile.
    /// </summary>
    private void Save()
    {
        if (IsForgetful || data is null) return;
        var content = FileUtil.StringToByteArr(Checksum.Add(PlainJson.Write(data)));
        if (!content.AsSpan().SequenceEqual(Files.ReadBytes(FilePath))) SavedFiles.Write(FilePath, content);
    }

    /// <summary>None while something may lie there and cannot be read.</summary>
    private static NeighbourhoodData? Read()
    {
        var files = SavedFiles.Find(FilePath, static content => Files.Decode(content), static record => Parse(record) is not null);
        if (SavedFiles.TextsOf(files) is not { } texts) return null;
        var found = texts.Select(static text => Parse(text.Record)).FirstOrDefault(static data => data is not null);
        if (found is null && texts.Length > 0) SavedFiles.GiveWay(FilePath, "damaged");
        // The player remembers the numbers of the notes that were answered. Should the file be lost, new notes must not get them again.
        return found ?? new() { written = Now };
    }

    private static NeighbourhoodData? Parse(string record) => SavedFiles.Parse<NeighbourhoodData>(FilePath, record);

    private JxJSONObject ExchangeLink(JxJSONObject request)
    {
        const int Unknown = 1;
        var answer = JxJSONObject.CreateDict();
        if (LinkAwards.Remove(request.GetString("hash", ""), out var awards)) answer["reward"] = JsonParts.From(awards);
        else answer["status"] = Unknown;
        return answer;
    }

    private JxJSONObject TakeOpinion(JxJSONObject request)
    {
        Data.opinions.Add($"{request.GetString("ratingStars")}: {request.GetString("content")}");
        if (Data.opinions.Count > MostOpinions) Data.opinions.RemoveAt(0);
        return JxJSONObject.CreateDict();
    }

    /// <summary>The events that run now: this server goes by the calendar of the game.</summary>
    internal static Func<IEnumerable<JxJSONObject>> Runs { private get; set; } = static () => [];

    private static JxJSONObject GetRuns(JxJSONObject request)
    {
        var wanted = request["activityIDs"].Numbers().ToHashSet();
        var answer = List("activities", Runs().Where(run => wanted.Contains(run.GetInt("activityID"))));
        answer["serverTime"] = (long)TimeUtil.GetUTCTimestamp(second: true);
        return answer;
    }

    private JxJSONObject GetRecord()
    {
        var answer = StringUtil.DeserializeFromStringToJxJson(Data.record) ?? JxJSONObject.CreateDict();
        answer["syncNum"] = Data.syncNum;
        return answer;
    }

    private JxJSONObject SaveRecord(JxJSONObject request)
    {
        (Data.record, Data.syncNum) = (request.ToString(), Data.syncNum + 1);
        var answer = JxJSONObject.CreateDict();
        answer["syncNum"] = Data.syncNum;
        return answer;
    }
}
