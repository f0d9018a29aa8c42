/*
 * Starts a trial board whose outer rows are emptied, and hangs cloth in the space this leaves.
 * Build empties the cells before it hands the stage to BoardStage, then leaves an Opening
 * component behind. Opening checks each frame until play has begun, adds the cloth to the match
 * interface, slides both parts in and destroys its own object.
 */
using Velvet.BoardCore;
using Velvet.Desktop.Staging;
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A board of jellies with few rows: a valance hangs down to the first, and foot lights stand below the last.</summary>
[GalleryPage(PageGroup.Screens, "Low stage", "icons/television")]
internal static class LowStagePage
{
    private const int Level = 1, Above = 2, Below = 2;

    public static void Build()
    {
        TrialPlayer.Begin();
        var stage = DataManager.LoadStage(Level)!;
        // Cells lie row by row, so the index divided by MaxX is the row. If a row had 9 cells,
        // index 17 would be in row 1 and be emptied, while index 18 would begin row 2 and stay.
        foreach (var (i, cell) in stage.panels.Index())
            if (i / MatchDefine.MaxX is < Above or >= MatchDefine.MaxY - Below) cell.listinfo = [new() { paneltype = PanelType.Default_Empty }];
        BoardStage.BuildTrial(stage);
        _ = new SceneObject("Curtain") { new Opening() };
    }

    /// <summary>The cloth comes when the board has dropped onto its place.</summary>
    private sealed class Opening : Component
    {
        private const float Way = 700, Time = 0.6f;

        protected override void OnFrame()
        {
            // A missing match fails this pattern too, so the component simply tries again in the
            // next frame.
            if (MatchManager.Instance is not { TopEmptyCnt: > 0, m_MatchState: MatchState.Playing }) return;
            var (top, bottom) = (At(0, 0, Screen.Width, 330), At(0, 0, Screen.Width, 390));
            var cloth = new SceneObject("Cloth", new RectTransform().Fill())
            {
                new UIBlock { Top_spr = top, Bottom_spr = bottom },
                new SceneObject("Top", top) { NewValance(0) },
                new SceneObject("Bottom", bottom) { NewValance(-50), new Icon("Foot lights", "stage/foot-lights", Pinned(Alignment.UpperCenter, 0, 0, Screen.Width, 64)) },
            };
            UI_ThreeMatch.Instance.Owner.Add(cloth);
            cloth.Transform.MoveFirst();
            Enter(top, Way);
            Enter(bottom, -Way);
            // Ends the check; otherwise each later frame of play would add another cloth.
            World.Destroy(Owner);
        }

        private static Icon NewValance(float y) => new("Valance", "stage/valance", Pinned(Alignment.UpperCenter, 0, y, Screen.Width, 500));

        /// <summary>
        /// Notes the resting place before moving the part away, since the tween needs it as its
        /// goal. The top starts 700 above its place and the bottom 700 below.
        /// </summary>
        private static void Enter(RectTransform part, float from)
        {
            var place = part.AnchoredPosition;
            part.AnchoredPosition = place + new Vector2(0, from);
            Tween.MoveAnchored(part, place, Time).Ease(Ease.OutBack);
        }
    }
}
