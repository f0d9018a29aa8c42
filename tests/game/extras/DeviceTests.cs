/*
 * Checks the event queue of JxTracker, its device id and its signed messages. World.Begin starts a
 * new world, after which Begin puts up a new tracker that can know earlier events only from what
 * was stored.
 */
using System.IO;
using JxCore;

namespace Velvet.Tests.Services;

public sealed class DeviceTests : GameTest
{
    [Fact]
    public void TheQueueSurvivesAndKeepsTheNewest()
    {
        var tracker = Begin();
        for (var i = 0; i < JxTracker.LongestQueue; i++) tracker.Track("move", i);
        // The queue is already full, so each further event pushes an old one out and the count
        // stays at the limit.
        tracker.Track("move", 5);
        tracker.Track("look", 0, persist: false);
        tracker.Track("win", 7, null, "");
        Assert.Equal((JxTracker.LongestQueue, "win"), (tracker.Queue.Count, tracker.Queue[^1].action));
        // The null and the empty argument both leave an empty field, hence the two underscores at
        // the end.
        Assert.EndsWith("_win_7_0_" + Device.ProgramVersion + "__", tracker.Queue[^1].GetUniqueKey());
        Steps(1);

        World.Begin();
        // "look" was tracked without persist and is missing after the restart, so "move" and "win"
        // are neighbours.
        Assert.Equal(["move", "win"], Begin().Queue.TakeLast(2).Select(static item => item.action));
        // An unreadable file must lead to an empty queue, not to an exception.
        File.WriteAllText(Folders.PlayerData + "/qgihs.uts", "damaged");
        World.Begin();
        Assert.Empty(Begin().Queue);
    }

    [Fact]
    public void TheDeviceIsRememberedAndMessagesAreSigned()
    {
        var tracker = Begin();
        var device = tracker.TrackId;
        Assert.Equal(new DeviceID(DeviceIDType.VantorID, Device.InstallationId), device);
        // With the preferences gone, the same id has to come from the installation id.
        Preferences.DeleteAll();
        World.Begin();
        tracker = Begin();
        Assert.Equal(device, tracker.TrackId);

        (tracker.appId, tracker.signKey) = ("parade", "salt");
        tracker.BuildMessage([], out var text, out var sign);
        Assert.Equal(("", ""), (text, sign));
        // The empty second value is left out, but "c" keeps its place as v3. The time is written
        // as a string and the accent as an escape.
        tracker.BuildMessage([new() { action = "é", level = 3, time = 9, appVersion = "1", v = ["a", "", "c"] }], out text, out sign);
        Assert.Equal(
            $$"""{"app":"parade","client":"Android","uid":"{{device.id}}","confVersion":0,"ver":"1","fbid":"","events":[{"action":"\u00e9","level":3,"time":"9","v1":"a","v3":"c"}]}""",
            text);
        Assert.Equal(JxSecurity.Md5Sum(text + "salt"), sign);
    }

    private static JxTracker Begin()
    {
        var tracker = new JxTracker();
        _ = new SceneObject("Tracker") { tracker };
        return tracker;
    }
}
