using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Velvet.Ui;
using VelvetEngine;
using gemRound;

namespace Velvet.BoardCore;

/// <summary>Moves, goals and scores of the level, and the words that praise.</summary>
public sealed partial class UI_ThreeMatch : Component
{
    private const float FirstSpeed = 0.025f;
    private const float SlowerEach = 0.003f;
    private const float Pulse = 0.2f;

    private readonly List<GoalCounter> goals = [];

    public static UI_ThreeMatch Instance { get; private set; } = null!;

    public required CountingNumber Moves { get; init; }
    public required RectTransform GoalRow { get; init; }

    /// <summary>Where pictures and words fly, over everything else of the level.</summary>
    public required RectTransform Sky { get; init; }

    public void UI_Init() => MoveLimitSetting(MatchManager.Instance.m_CSD.LimitMove);

    public void ScoreUpdate(int score, bool init) { }

    /// <summary>Floats a number up from its place.</summary>
    public void ScoreText(int Score, Vector3 pos, ColorType type)
    {
        if (Score <= 0) return;
        var text = new Caption("Score", TextLook.Number with { Size = 44, Color = BoardPictures.ColorOf(type) }, new RectTransform { Size = new(200, 60) }, $"{Score}");
        Put(text, pos);
        Tween.MoveAnchoredY(text.Rect, text.Rect.AnchoredPosition.Y + 70, 0.8f);
        Tween.Fade(text.Label, 0, 0.3f).Delay(0.5f).Then(() => World.Destroy(text.Item));
    }

    public void ComboText(int combo) => Praise(combo switch { < 6 => "board.perfect", < 9 => "board.fantastic", _ => "board.amazing" }, combo < 6 ? "compose_perfect" : combo < 9 ? "compose_fantastic" : "compose_amazing");

    public void ShufflingText() => Praise("board.shuffle", "");

    public void MoveLimitSetting(int cnt)
    {
        Moves.Value = cnt;
        Tween.KillOf(Moves.Transform, toEnd: true);
        Tween.Scale(Moves.Transform, 1.2f, 0.05f).Loop(2, backAndForth: true);
    }

    public void MoveWarning()
    {
        SoundManager.PlayEffect("5move_reminder", false, 1);
        Praise("board.fiveMoves", "");
    }

    public void MissionInit(List<MissionInfo> listInfo, bool isScoreMission)
    {
        foreach (var goal in goals) World.Destroy(goal.Item);
        goals.Clear();
        foreach (var (i, info) in listInfo.Index())
        {
            var x = (i - (listInfo.Count - 1) / 2f) * float.Min(190, 600f / listInfo.Count);
            var goal = new GoalCounter(info.kind.ToString(), GoalPictures.Of(info.kind), RectTransform.At(x, 0, 160, 186), info.count);
            GoalRow.Owner.Add(goal);
            goals.Add(goal);
        }
    }

    public void MissionUpdate(int index, MissionInfo info)
    {
        if (info.kind == MissionKind.Score) return;
        if (info.count < goals[index].Count) goals[index].Feed();
        goals[index].Show(Math.Max(0, info.count));

    }

    /// <summary>Flies a goal's picture to its place; later ones of a wave start slower.</summary>
    public IEnumerator GetMissionItemAnim(SceneObject target, int index, MissionKind kind, int sequence, bool scale, Action action) =>
        Fly(new Icon("Flying", GoalPictures.Of(kind), new RectTransform { Size = new(104, 104) }), target.Transform.Position, goals[index].Rect, sequence, scale, action);

    public IEnumerator GetMissionItemAnim_Stele(SceneObject target, int index, MissionKind kind, int sequence, bool scale, int steletype, Action action) =>
        GetMissionItemAnim(target, index, kind, sequence, scale, action);

    /// <summary>Counts moves up one by one.</summary>
    public IEnumerator CO_ADMoveLimitSetting(int prvTotalcnt, int cnt, Action end)
    {
        for (var i = 1; i <= cnt; i++)
        {
            MoveLimitSetting(prvTotalcnt + i);
            yield return Wait.Seconds(Pulse);
        }
        end();
    }

    /// <summary>Flies from the moves to a cell.</summary>
    public IEnumerator Co_BonusTimeEffect(Board board, bool truckbonus)
    {
        var star = new Icon("Bonus", "effects/star", new RectTransform { Size = new(90, 90) });
        Sky.Owner.Add(star);
        star.Rect.Position = Moves.Transform.Position;
        yield return Tween.Move(star.Rect, OnScreen(board.GetBoardPos()), 0.4f).Ease(Ease.InQuad);
        World.Destroy(star.Item);
    }

    protected override void OnCreate() => Instance = this;

    private IEnumerator Fly(Icon picture, Vector3 from, Transform to, int sequence, bool scale, Action arrived)
    {
        Put(picture, from);
        if (scale)
        {
            Tween.Scale(picture.Rect, 1.3f, Pulse).Loop(2, backAndForth: true);
            yield return Wait.Seconds(Pulse);
        }
        var start = picture.Rect.Position;
        var bend = new Vector3(start.X + (start.X < to.Position.X ? -160 : 160), (start.Y + to.Position.Y) / 2, start.Z);
        var (way, speed) = (0f, MathF.Max(FirstSpeed - SlowerEach * sequence, 0));
        while (way < 1)
        {
            yield return null;
            way = MathF.Min(way + (speed += 0.01f * Clock.Delta * 10), 1);
            picture.Rect.Position = Vector3.Lerp(Vector3.Lerp(start, bend, way), Vector3.Lerp(bend, to.Position, way), way);
        }
        World.Destroy(picture.Item);
        arrived();
    }

    private void Praise([NamesText] string key, [Names<SoundClip>] string sound)
    {
        if (sound != "") SoundManager.PlayEffect(sound, false, 1);
        var word = new Caption("Praise", TextLook.Title with { Size = 150 }, RectTransform.At(0, 60, 1000, 220)) { Key = key };
        Sky.Owner.Add(word);
        word.Rect.LocalScale = Vector3.Zero;
        Tween.Sequence()
            .Append(Tween.Scale(word.Rect, 1, 0.35f).Ease(Ease.OutBack)).Pause(0.7f)
            .Append(Tween.MoveAnchoredY(word.Rect, 260, 0.35f).Ease(Ease.InQuad)).Join(Tween.Fade(word.Label, 0, 0.35f))
            .Call(() => World.Destroy(word.Item));
    }

    private void Put(Part part, Vector3 place)
    {
        Sky.Owner.Add(part);
        part.Rect.Position = OnScreen(place);
    }

    /// <summary>A place of the board as one of the interface that lies before it.</summary>
    private Vector3 OnScreen(Vector3 place) => new(place.X, place.Y, Sky.Position.Z);
}
