using System.Text;

namespace Velvet.GridCore;

/// <summary>The still picture of a goal, as popups show it: named after what it asks for.</summary>
public static class GoalPictures
{
    public static string Of(TargetConfig goal)
    {
        var isColoured = goal.type is ItemType_N.Element && goal.color != ElementColor.None && !PieceKinds.Of((ElementType)goal.subType).CountsInAnyColor;
        var picture = "goals/" + Spelled(NameOf(goal)) + (isColoured ? $"-{goal.color.ToString().ToLowerInvariant()}" : "");
        // What looks another way with each hit has a picture for each number of them.
        var worn = $"{picture}-{goal.hits}";
        return Resources.Find<Sprite>(worn) is null ? picture : worn;
    }

    private static string NameOf(TargetConfig goal) => goal.type switch
    {
        ItemType_N.Collection => ((CollectionType)goal.subType).ToString(),
        ItemType_N.Addition => ((AdditionType)goal.subType).ToString(),
        ItemType_N.Obstacle => ((ObstacleType)goal.subType).ToString(),
        ItemType_N.Element => ((ElementType)goal.subType).ToString(),
        _ => goal.type.ToString(),
    };

    /// <summary>CupCake becomes cup-cake.</summary>
    private static string Spelled(string name)
    {
        var text = new StringBuilder();
        foreach (var letter in name)
        {
            if (char.IsUpper(letter) && text.Length > 0) text.Append('-');
            text.Append(char.ToLowerInvariant(letter));
        }
        return text.ToString();
    }
}
