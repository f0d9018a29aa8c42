/*
 * Runs a talk between two people over the map, one line of CloseupConfig at a time. ShowById
 * places both people and starts Say, which writes the line and then lets touches through. OnClick
 * and CanEscape lead to Hide, which shows the next line or calls End. The fields line, speaker,
 * block and isHiding carry the state between these steps, and a new ShowById stops whatever
 * routine is still running.
 */
using System.Collections;
using JxCore;
using JxCore.UI;

namespace Velvet.HomeMap;

/// <summary>Two people large over the map, who talk to each other line by line. A touch goes on.</summary>
public sealed class Closeup : Component, IEscape
{
    private const string Host = "C1";
    private const float VeilAlpha = 0.42f, VeilTime = 0.2f, ArrivalTime = 0.25f;

    private CloseupItem? line;

    /// <summary>Where the speaker stands: 0 left, 1 right.</summary>
    private int speaker = -1;
    private bool isHiding;

    /// <summary>Touches wait for the line to be written.</summary>
    private bool block = true;

    /// <summary>None where nobody talks.</summary>
    public static Closeup? Current => SingleObject.Get<Closeup>();

    /// <summary>The last line is over.</summary>
    [Fresh] public event Action? Hided;

    /// <summary>Everybody stays at the end of a talk, for the next one.</summary>
    public bool needHold { get; set; }

    public required SceneObject content { get; init; }
    public required FadeGroup Group { get; init; }
    public required CloseupSide[] Sides { get; init; }

    public static void AddTo(SceneObject screen)
    {
        var people = new SceneObject("People", new RectTransform().Fill());
        CloseupSide[] sides = [new(people, -1), new(people, 1)];
        var group = new FadeGroup();
        var content = new SceneObject("Content", new RectTransform().Fill())
        {
            group,
            new SceneObject("Veil", new RectTransform().Fill()),
            people,
            sides[0].Bubble,
            sides[1].Bubble,
        };
        // Only the content is switched off between talks; the component sits beside it on the
        // outer object. The veil's overlay is added after the view exists, because it needs its
        // OnClick.
        content.Active = false;
        var view = new Closeup { content = content, Group = group, Sides = sides };
        content.Find("Veil")!.Add(new ModalOverlay { color = Palette.Plum with { A = VeilAlpha }, clickHandler = view.OnClick });
        screen.Add(new SceneObject("Closeup", new RectTransform().Fill()) { view, content });
    }

    public void ShowById(string id, bool needHold)
    {
        this.needHold = needHold;
        ShowById(id);
    }

    public void ShowById(string id)
    {
        // Kept before Place and End overwrite them, to tell whether the same person goes on
        // speaking.
        var (last, lastSpeaker) = (line, speaker);
        StopAllRoutines();
        // A stopped Leave no longer switches the content off or resets isHiding, so a talk that
        // starts during it has to fade in again, and the flag is cleared here.
        if (!content.Active || isHiding) Appear();
        (block, isHiding) = (true, false);
        line = CloseupConfig.Current.GetItem(id);
        if (line is null)
        {
            JxDebug.LogError($"[Closeup] There is no line {id}");
            End();
            return;
        }
        // Read before Place, which may put somebody else on that side.
        var before = lastSpeaker < 0 ? "" : Sides[lastSpeaker].Character;
        Place(line);
        var goesOn = last is not null && speaker == lastSpeaker && Sides[speaker].Character == before;
        // When the same person goes on, the bubble stays open and only its text changes. Otherwise
        // the last speaker's side is handed over for closing, or -1 at the start of a talk.
        StartRoutine(Say(line, goesOn ? null : lastSpeaker, goesOn));
    }

    /// <summary>Goes on with the next line, or ends the talk.</summary>
    public void Hide(bool playNext)
    {
        // After a held talk the content is still active but line is null, so nothing happens until
        // the next ShowById.
        if (!content.Active || line is not { } said || isHiding) return;
        block = true;
        if (playNext && said.nextId.Length > 0) ShowById(said.nextId);
        else End();
    }

    public void OnClick()
    {
        if (block) return;
        Sounds.Play("button_release");
        Hide(playNext: true);
    }

    public bool CanEscape()
    {
        if (!content.Active) return false;
        if (TutorialManager_N.Current?.TutorialN is null) OnClick();
        // True even when the touch was blocked or a tutorial is running: while the talk is open,
        // it takes the escape for itself.
        return true;
    }

    /// <summary>The next talk finds new places for everybody.</summary>
    public void ClearCacheCharactorIds()
    {
        foreach (var side in Sides) side.Leave();
    }

    private void Appear()
    {
        content.Active = true;
        // A fade still running from Leave would pull against the new one.
        Tween.KillOf(Group);
        Group.Alpha = 0;
        Tween.Fade(Group, 1, VeilTime);
    }

    /// <summary>Nerys, the host, stands on the left; others stay where they stood.</summary>
    private void Place(CloseupItem line)
    {
        var (left, right) = (Sides[0].Character, Sides[1].Character);
        // Finds which role stands left: 0 the speaker, 1 the listener. If the host listens,
        // leftRole is 1, so the speaker goes right and speaker becomes 1. Someone who stood right
        // and speaks now has role 0, which puts role 1 on the left. Empty sides are skipped, since
        // an empty name would match a line's empty id.
        var leftRole = line.HasCharactor(Host) is >= 0 and var host ? host
            : left.Length > 0 && line.HasCharactor(left) is >= 0 and var stays ? stays
            : right.Length > 0 && line.HasCharactor(right) is >= 0 and var role ? 1 - role
            : 0;
        Sides[0].Show(line.objectId[leftRole], line.anim[leftRole], speaks: leftRole == 0);
        Sides[1].Show(line.objectId[1 - leftRole], line.anim[1 - leftRole], speaks: leftRole == 1);
        speaker = leftRole;
    }

    private IEnumerator Say(CloseupItem line, int? closing, bool goesOn)
    {
        var side = Sides[speaker];
        if (closing is { } last)
        {
            // The old bubble is gone before the new one opens; at the start of a talk the wait
            // gives people time to arrive.
            if (last >= 0) yield return Sides[last].Bubble.Close();
            else yield return Wait.Seconds(ArrivalTime);
        }
        if (!goesOn) yield return side.Bubble.Open(NameOf(line.objectId[0]));
        yield return side.Bubble.Write(Texts.Of("closeup." + line.id));
        side.StopTalking();
        // Comes last, so that a touch can't skip a line that is still being written.
        block = false;
    }

    /// <summary>Whoever speaks without being seen is the player.</summary>
    private static string NameOf(string character) => MapCast.Of(character)?.Name ?? Texts.Of("objName.default.C-66");

    private void End()
    {
        (line, speaker) = (null, -1);
        if (!needHold && content.Active) StartRoutine(Leave());
        // Raised after the state is reset, so a handler can start the next talk at once; its
        // ShowById stops the Leave started above.
        Hided?.Invoke();
    }

    private IEnumerator Leave()
    {
        isHiding = true;
        foreach (var side in Sides) side.Leave();
        Tween.Fade(Group, 0, VeilTime);
        foreach (var side in Sides) yield return side.Bubble.Close();
        yield return Wait.Seconds(VeilTime);
        // Switched off only after the bubbles have closed and the veil has had time to fade.
        content.Active = false;
        isHiding = false;
    }
}
