using System;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Drives the toy train along its track.</summary>
public sealed class GridToyTrain : Component
{
    public void Init(ToyTrainModel model) { }
    /// <summary>Shows the carriages, the front one first, coming along their cells.</summary>
    public void BeginRoll(List<List<CellModel>> paths) { }

    /// <summary>Shows the train on its last way, into the station.</summary>
    public void EnterStation() { }

    /// <summary>Shows that the train has been collected.</summary>
    public void Collect(int targetIndex) { }
    public void OnTicketCollect() { }
    public void OnClick() { }
    public void SetMovingSoundVolume(float volume) { }
}
