/*
 * Shows how matched jellies draw together and how the special piece appears. Form calls Gather for
 * each part, and Update calls ShowComplex once, before Done puts the piece into its cell. Without
 * views the gift and the counting still take place.
 */
using Velvet.Actions;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

public sealed partial class MatchCmd
{
    private const float GatheredSize = 0.7f;

    private static void Gather(ElementModel part, CellModel place)
    {
        if (GridView is not { } grid || grid.GetElement(part) is not { } view) return;
        view.ShowGroup();
        JxFiniteTimeAction gathering = new JxScaleTo(GameConfig.COMPLEX_GATHER_TIME, view.Transform.LocalScale * GatheredSize);
        var target = new Vector3(place.col, place.row, view.Transform.LocalPosition.Z);
        // A part already in the place just shrinks; the others move and shrink at the same time.
        if (part.position != place.pos) gathering = new JxSpawn(new JxMoveTo(GameConfig.COMPLEX_GATHER_TIME, target), gathering);
        view.RunActions(gathering, new JxSkelFadeOut(GameConfig.COMPLEX_GATHER_TIME));
    }

    private void ShowComplex(ElementModel complex)
    {
        // Set first, as Update asks for it before each call.
        isSeen = true;
        // The piece is in no cell yet, so it needs its position before the view is made from it.
        complex.SetPosition(info.complexFixedCell!.row, info.complexFixedCell.col);
        var view = GridView is null ? null : AssetUtility.CreateElement(complex, false);
        GridView?.AddItem(view);
        if (view is not null) EffectController.current?.PlayComplexBornEffect(view);
        if (isGift) Engine.GiftComplex();
        else if (complex.isBomb) CountBomb(view);
    }

    private static void CountBomb(Element? view)
    {
        // Bombs made outside the playing step are left out of bombCreated but still count for the
        // event.
        if (Controller.PlayStep == LevelPlayStep.Playing) Controller.levelLog.bombCreated++;
        Controller.levelLog.AddOneBombForEventC();
        if (view is not null) EffectController.current?.ShowCollectBombEffetForActivity(view);
    }
}
