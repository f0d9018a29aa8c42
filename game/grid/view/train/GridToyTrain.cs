using System;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Drives the toy train along its track.</summary>
public sealed class GridToyTrain : Component
{
    public void Init(ToyTrainModel model) { }
    public void BeginRoll(Action? rollOver) => rollOver?.Invoke();
    public void UseSpoon() { }
    public void OnTicketCollect() { }
    public void OnClick() { }
    public void SetMovingSoundVolume(float volume) { }
}
