using System;
using System.Collections.Generic;
using Velvet.Foundation;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Shows all effects of a level and flies what was collected to its goal.</summary>
public sealed partial class EffectController : Component
{
    public const int CURVE_ITEM_FLY = 0;
    public const int CURVE_COLLECTION = 1;
    public const int CURVE_MUSIC_BALLOON = 2;
    public const int CURVE_UMBRELLA_FLY = 3;
    public const int CURVE_TABLE_FLY = 4;
    public const int CURVE_DOOR_FLY = 5;
    public const int CURVE_LAMP_FLY = 6;
    public const int CURVE_STATUE = 7;
    public const int CURVE_TELEPHONE = 8;

    /// <summary>An effect keeps the turn of its template.</summary>
    public const float KeepsTurn = 12345;

    public static EffectController? current { get; private set; }

    public Transform uiEffectsHolder = null!;
    public Transform gridEffectsHolder = null!;

    public SceneObject? ShowEffectAndDestroy([Names<SceneObject>] string path, int row, int col, float delay, float duration, float scale = 1, Transform? parent = null) => null;
    public SceneObject? ShowEffectAndDestroy([Names<SceneObject>] string path, float x, float y, float delay, float duration, float scale = 1, Transform? parent = null) => null;
    public SceneObject? ShowEffectAndDestroy(
        [Names<SceneObject>] string path, Vector3 curPos, float delay, float duration, float scale = 1, Transform? parent = null, string? sortingLayer = null, float curRot = KeepsTurn) => null;
    public void DestroyEffect(SceneObject effect, float scale) { }
    public static void TrailRendererBugFix(SceneObject? effectObj) { }

    public void PlayElimElementEffect(Element view) { }
    public void PlayBreakObstacleEffect(Obstacle view, int hp) { }
    public void PlayCrushAdditionEffect(Addition view) { }
    public void PlayAddAdditionEffect(Addition view) { }
    public void PlayComplexBornEffect(Element view) { }
    public void ShowBombFormEffect(int row, int col, Transform? parent = null) { }
    public void ShowJamSpreadEffect(int row, int col) { }
    public void ShowHBombEffect(ElementColor color, int row, int col, float scale = 1, bool madeByColorBomb = false) { }
    public void ShowVBombEffect(ElementColor color, int row, int col, float scale = 1, bool madeByColorBomb = false) { }
    public void ShowSBombEffect(ElementColor color, int row, int col) { }
    public void ShowSquareWithSquare(Vector3 curPos, ElementColor color, int power) { }
    public void ShowColorWithColorCombination(Vector3 curPos) { }
    public void ShowCommonCombination(Vector3 curPos) { }
    public void ShowColorWithColorExplosion(Vector3 curPos) { }
    public void ShowColorWithColorExplosionMagicMirror(Vector3 curPos) { }
    public void ShowSplashHoneyEffect(int row, int col, int angle) { }
    public void ShowShuffleElim(Vector3 pos) { }
    public void ShowShuffleHoleElim(Vector3 pos) { }
    public void ShowCollectBombEffetForActivity(Element view) { }
    public void ShowCollectJellyEffectForToyCarActivity(Element view, [Names<SceneObject>] string effPath, float delayTime) { }
    public void UmbrellaSideElimParticleFly(Vector2 start, Vector2 end, ElementColor color) { }
    public float PlayTriggerFlyAnim(ElementModel elementModel, GridPosition endPos) => 0;
    public float AddArctweenPathEffect([Names<SceneObject>] string pathTemplate, string flyPath, [Names<SceneObject>] string effectPath, Vector3 start, Vector3 end, bool reflect) => 0;
    public float PopcornFlyCurve(Vector2 startPos, GridPosition end) => 0;

    public void ItemFlyToTarget(SceneObject item, int targetIndex, Transform parent, float scaleRate) { }
    public float ItemFlyByAnimCurve(SceneObject item, Vector2 targetPos, string curveName, float destroyDelay, Action? callBack, bool poolDestroy) => 0;
    public void ItemFlyToTargetByAnimCurve(
        SceneObject item, int targetIndex, bool moves, float destroyDelay, int curveIndex, Action? callBack, bool inform, bool poolDestory) => callBack?.Invoke();
    public void ExitElementFlyToTargetByCurve(SceneObject item, int targetIndex, float destroyDelay, bool inform) { }
    public void CollectionFlyToTargetByAnimCurve(SceneObject obj, int targetIndex, bool onPropChanged, bool scale, float delayTime, CollectionType colType, bool poolDestroy) { }
    public void ProgressIconCurveFly(Vector2 end, Vector2 start, Action<int> callback, int progress) { }
    public void ClearAllEffect() { }
}
