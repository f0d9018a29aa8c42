using System;
using System.Collections;
using System.Collections.Generic;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>Moves, goals and scores of the level, and the words that praise.</summary>
public sealed class UI_ThreeMatch : Component
{
    public static UI_ThreeMatch Instance { get; private set; } = null!;

    public void UI_Init() => throw new NotImplementedException();
    public void ScoreUpdate(int score, bool init) => throw new NotImplementedException();
    public void ScoreText(int Score, Vector3 pos, ColorType type) => throw new NotImplementedException();
    public void ComboText(int combo) => throw new NotImplementedException();
    public void ShufflingText() => throw new NotImplementedException();
    public void MoveLimitSetting(int cnt) => throw new NotImplementedException();
    public void MoveWarning() => throw new NotImplementedException();
    public void MissionInit(List<MissionInfo> listInfo, bool isScoreMission) => throw new NotImplementedException();
    public void MissionUpdate(int index, MissionInfo info) => throw new NotImplementedException();

    /// <summary>Flies a goal's picture to its place; later ones of a wave start slower.</summary>
    public IEnumerator GetMissionItemAnim(SceneObject target, int index, MissionKind kind, int sequence, bool scale, Action action) => throw new NotImplementedException();
    public IEnumerator GetMissionItemAnim_Stele(SceneObject target, int index, MissionKind kind, int sequence, bool scale, int steletype, Action action) => throw new NotImplementedException();

    /// <summary>Counts moves up one by one.</summary>
    public IEnumerator CO_ADMoveLimitSetting(int prvTotalcnt, int cnt, Action end) => throw new NotImplementedException();

    /// <summary>Flies from the moves to a cell.</summary>
    public IEnumerator Co_BonusTimeEffect(Board board, bool truckbonus) => throw new NotImplementedException();

    protected override void OnCreate() => Instance = this;
}
