/*
 * Registers a builder for each board outline when the module loads, so the names are known before
 * other code of this module runs. Register pairs an outline type with one or two pictures and
 * their angles; Add turns that into a template named by the enum member, so renaming a member
 * renames its template. The closure builds a new corner object at each call.
 */
using System.Runtime.CompilerServices;
using static Velvet.ChipCore.ChipLooks;

namespace Velvet.ChipCore;

/// <summary>The copper rim and the lace around the board. Each piece lies round its corner; one drawing serves all that look alike.</summary>
internal static class OutlineTemplates
{
    [ModuleInitializer]
    internal static void Register()
    {
        Add(BoardOutlineType.HT, ("rim-straight", 0));
        Add(BoardOutlineType.VL, ("rim-straight", 90));
        Add(BoardOutlineType.HB, ("rim-straight", 180));
        Add(BoardOutlineType.VR, ("rim-straight", -90));
        Add(BoardOutlineType.RoundLT, ("rim-outer", 0));
        Add(BoardOutlineType.RoundLB, ("rim-outer", 90));
        Add(BoardOutlineType.RoundRB, ("rim-outer", 180));
        Add(BoardOutlineType.RoundRT, ("rim-outer", -90));
        Add(BoardOutlineType.LT, ("rim-inner", 0));
        Add(BoardOutlineType.LB, ("rim-inner", 90));
        Add(BoardOutlineType.RB, ("rim-inner", 180));
        Add(BoardOutlineType.RT, ("rim-inner", -90));
        Add(BoardOutlineType.LT_Edge, ("rim-outer", 0));
        Add(BoardOutlineType.LB_Edge, ("rim-outer", 90));
        Add(BoardOutlineType.RB_Edge, ("rim-outer", 180));
        Add(BoardOutlineType.RT_Edge, ("rim-outer", -90));
        // The two angles are those of RoundLB and RoundRT, the corners that this name leaves out;
        // RT_LB likewise takes those of RoundLT and RoundRB.
        Add(BoardOutlineType.LT_RB, ("rim-outer", 90), ("rim-outer", -90));
        Add(BoardOutlineType.RT_LB, ("rim-outer", 0), ("rim-outer", 180));
    }

    private static void Add(BoardOutlineType type, [Names<Sprite>("chip/")] params (string Picture, float Angle)[] pieces) =>
        Templates.Register(ContentAssistant.Folder + "BoardOutline_" + type, () =>
    {
        var corner = new SceneObject("Corner");
        foreach (var (picture, angle) in pieces)
        {
            corner.Add(new SceneObject("Rim", new Transform { LocalAngles = new(0, 0, angle) })
            {
                // The order compares enum numbers: members from LT_Edge on get ChipOrder, earlier
                // ones FrameOrder. Moving a member within the enum can therefore change its depth.
                new SpriteRenderer
                {
                    Sprite = Resources.Picture("chip/" + picture),
                    Height = BoardManager.slotoffset,
                    SortingOrder = type >= BoardOutlineType.LT_Edge ? ChipOrder : FrameOrder,
                },
            });
        }
        // Two opposite corners carry the moving line and the glint. RT_LB has pieces at the same
        // two angles but gets neither.
        if (type is BoardOutlineType.RoundLT or BoardOutlineType.LT_Edge or BoardOutlineType.RoundRB or BoardOutlineType.RB_Edge)
        {
            corner.Add(new AnimationBoardLine());
            corner.Add(NewGleam("glint", WallOrder));
        }
        return corner;
    });
}
