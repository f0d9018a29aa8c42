namespace Velvet.Services;

/// <summary>What the neighbours do.</summary>
public sealed partial class GameServerStandIn
{
    private JxJSONObject GetMailList(JxJSONObject request)
    {
        Write();
        var since = request.GetInt("lastSendTime");
        return List("mailList", Data.notes.Where(note => note.time >= since).Select(static note =>
        {
            var json = JxJSONObject.CreateDict();
            json["id"] = note.id;
            json["type"] = (int)note.type;
            json["fromUid"] = note.from;
            json["name"] = Neighbour.Find(note.from)?.Name;
            json["sendTime"] = note.time;
            return json;
        }));
    }

    /// <summary>Each third day one of them would like to be a friend; friends lend one life a day, and one of them is out of lives.</summary>
    private void Write()
    {
        var today = Today;
        // A day that lies ahead was noted while the clock was wrong.
        if (today - Data.lastRequestDay is < 0 or >= DaysBetweenRequests && NextStranger() is { } stranger && Write(stranger, MailData.EMailType.FriendRequest))
            Data.lastRequestDay = today;
        if (Data.friends.Count == 0 || Data.notes.Count >= MostNotes || !Count(ref Data.lifeDays, today)) return;
        // Who has been asked for a life sends it.
        var giver = Data.friends.Find(friend => friend.askedDay == today - 1) ?? Data.friends[today % Data.friends.Count];
        Write(giver.id, MailData.EMailType.ReceiveLive);
        Write(Data.friends[(today + 1) % Data.friends.Count].id, MailData.EMailType.AskForLive);
    }

    /// <summary>Notes a day among the latest ones. False when it stands there, or before them all: wherever the clock is turned, no day comes twice.</summary>
    private static bool Count(ref int[] days, int day)
    {
        if (days.Contains(day) || days.Length == MostDays && day < days[0]) return false;
        days = [.. days.Append(day).Order().TakeLast(MostDays)];
        return true;
    }

    private string? NextStranger()
    {
        for (var tried = 0; tried < Neighbour.All.Length; tried++)
        {
            var id = Neighbour.All[Data.nextNeighbour++ % Neighbour.All.Length].Id;
            if (!Data.friends.Exists(friend => friend.id == id) && !Data.notes.Exists(note => note.from == id)) return id;
        }
        return null;
    }

    /// <summary>Nobody repeats what still waits, or lives that aren't needed would leave no room for new neighbours.</summary>
    private bool Write(string from, MailData.EMailType type)
    {
        if (Data.notes.Count >= MostNotes || Data.notes.Exists(note => note.from == from && note.type == type)) return false;
        Data.notes.Add(new() { id = $"note-{++Data.written}", type = type, from = from, time = Now });
        return true;
    }

    private JxJSONObject TakeNotes(JxJSONObject request, bool isAccepted)
    {
        foreach (var id in request["mailIdList"].Texts())
        {
            if (Data.notes.Find(note => note.id == id) is not { } note) continue;
            Data.notes.Remove(note);
            if (isAccepted && note.type == MailData.EMailType.FriendRequest) _ = Befriend(note.from);
        }
        return JxJSONObject.CreateDict();
    }

    private JxJSONObject GetFriendList()
    {
        var today = Today;
        var answer = List("friendList", Data.friends.Select(friend => Describe(friend.id, today - friend.day)));
        answer["lastUpdateTime"] = $"{TimeUtil.GetUTCTimestamp(second: true)}";
        return answer;
    }

    /// <summary>A neighbour as the game is told of them. Their level grows day by day.</summary>
    private static JxJSONObject Describe(string id, int days)
    {
        var place = Array.FindIndex(Neighbour.All, neighbour => neighbour.Id == id);
        var json = JxJSONObject.CreateDict();
        json["uid"] = id;
        json["name"] = Neighbour.All[place].Name;
        // Who became a friend while the clock was ahead has only just begun.
        json["level"] = 10 + 7 * place + 2 * Math.Max(days, 0);
        json["avatarId"] = place + 1;
        return json;
    }

    /// <summary>Neighbours like to be asked; nobody else is here.</summary>
    private JxJSONObject? Befriend(string id)
    {
        if (Neighbour.Find(id) is null) return null;
        Data.notes.RemoveAll(note => note.from == id && note.type == MailData.EMailType.FriendRequest);
        if (!Data.friends.Exists(friend => friend.id == id)) Data.friends.Add(new() { id = id, day = Today });
        return JxJSONObject.CreateDict();
    }

    /// <summary>Who lives there; none for a house that nobody knows.</summary>
    private JxJSONObject? GetHouse(string id) =>
        Neighbour.Find(id) is null ? null : Describe(id, Data.friends.Find(friend => friend.id == id) is { } friend ? Today - friend.day : 0);

    private JxJSONObject GetGifts() => List("sendGiftList", Data.notes.Where(static note => note.type == MailData.EMailType.ReceiveLive).Select(static note =>
    {
        var json = JxJSONObject.CreateDict();
        json["fbid1"] = note.from;
        json["type"] = "energy";
        json["time"] = note.time;
        return json;
    }));

    private JxJSONObject TakeGifts(JxJSONObject request)
    {
        foreach (var gift in request["acceptList"].Entries())
            Data.notes.RemoveAll(note => note.type == MailData.EMailType.ReceiveLive && note.from == gift.GetString("fbid1") && note.time == gift.GetInt("time"));
        return JxJSONObject.CreateDict();
    }

    private JxJSONObject DeleteFriends(JxJSONObject request)
    {
        var gone = request["friends"].Texts().ToHashSet();
        Data.friends.RemoveAll(friend => gone.Contains(friend.id));
        Data.notes.RemoveAll(note => gone.Contains(note.from));
        return JxJSONObject.CreateDict();
    }

    private JxJSONObject Mark(JxJSONObject? ids, Action<NeighbourhoodData.Friend, int> mark)
    {
        var marked = ids.Texts().ToHashSet();
        foreach (var friend in Data.friends.Where(friend => marked.Contains(friend.id))) mark(friend, Today);
        return JxJSONObject.CreateDict();
    }

    private JxJSONObject GetGiftRecord()
    {
        var (today, answer) = (Today, JxJSONObject.CreateDict());
        answer["sentList"] = JsonParts.From(Data.friends.Where(friend => friend.sentDay == today).Select(static friend => friend.id));
        answer["askedList"] = JsonParts.From(Data.friends.Where(friend => friend.askedDay == today).Select(static friend => friend.id));
        return answer;
    }

    /// <summary>They come by once to three times a day. Whoever was away for long finds the visits of a few days.</summary>
    private JxJSONObject GetVisits(JxJSONObject request)
    {
        var type = Math.Clamp(request.GetInt("type"), 0, Data.visits.Length - 1);
        ref var counted = ref Data.treeDays[type];
        var added = 0;
        for (var day = counted.Length == 0 ? Today : Today - MostVisitDays + 1; day <= Today; day++)
            if (Count(ref counted, day)) added += 1 + day % MostVisitsADay;
        // The player may know of visits from before there was a server.
        Data.visits[type] = Math.Max(Data.visits[type], request.GetInt("visits")) + added;
        var tree = JxJSONObject.CreateDict();
        tree["type"] = type;
        tree["visits"] = Data.visits[type];
        tree["visitsAdd"] = added;
        return List("visitsInfo", [tree]);
    }

    private static JxJSONObject One(string key, JxJSONObject value)
    {
        var json = JxJSONObject.CreateDict();
        json[key] = value;
        return json;
    }

    private static JxJSONObject List(string key, IEnumerable<JxJSONObject> entries)
    {
        var json = JxJSONObject.CreateDict();
        json[key] = JsonParts.List(entries);
        return json;
    }
}
