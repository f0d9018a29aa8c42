using System.Collections.Generic;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Pieces fall, slide and come in where others went.</summary>
public sealed partial class Engine
{
    /// <summary>Pieces whose move ended since the last look, with its direction.</summary>
    private readonly Dictionary<ElementModel, Vector2> _moveDoneElements = [];

    public static int[] GetDefaultColorWeights() => [];
    public static List<int> GetAllUsedColorTypes() => [];

    public void HandleThingsForExits()
    {
    }

    public void NewMoveElements()
    {
    }

    public void HandleMoveDoneElements()
    {
    }

    public void UpdateElementMoveSpeedInfo()
    {
    }

    /// <summary>A move command has brought its piece to its cell.</summary>
    public void OnElementMoveDone(ElementModel element, Vector2 direction) => _moveDoneElements[element] = direction;

    public void ExitElement(ElementModel element)
    {
    }

    public ElementModel[]? GetUnActiveCells(GridModel grid, ElementType type, ElementColor color, bool randomOrder, int amount) => null;
    public List<CellModel> GetNextCellsForMusicNote(CellModel targetCell) => [];
}
