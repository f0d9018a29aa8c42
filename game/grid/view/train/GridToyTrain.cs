/*
 * Passes the events of the train on to its carriage views and keeps what depends on several of
 * them in step. Init gathers the views and must come first; BeginRoll and EnterStation then give
 * each carriage its cells, and Collect ends the train. The carriages move by themselves, and after
 * each frame their progress is read to scale the pieces on the track, set depths and bars, and
 * tune the sound.
 */
namespace Velvet.GridCore;

/// <summary>Shows the toy train as its model moves: the carriages on their way, and the pieces that they pass over.</summary>
public sealed class GridToyTrain : Component
{
    private const float QuietWheels = 0.3f;

    private readonly List<ElementTrainCarriage> carriages = [];
    /// <summary>
    /// The same carriages, sorted anew by height on the screen each frame; the other list must keep
    /// the model's order, because paths, front and tail are found by place in it.
    /// </summary>
    private readonly List<ElementTrainCarriage> sortZCarriages = [];
    private readonly List<PassedPiece> passed = [];
    private readonly AudioSource audioSource = new() { Loop = true };
    private ElementTrainStation? station;
    private ToyTrainModel model = null!;

    private static Grid? Board => LevelController.current?.currGridView;

    public void Init(ToyTrainModel model)
    {
        this.model = model;
        Owner.Add(audioSource);
        audioSource.Clip = SoundClip.Find(SoundManager_N.toyTrainForwardName);
        foreach (var carriage in model.trainCarriages)
        {
            if (Board?.GetElement(carriage) is ElementTrainCarriage view) carriages.Add(view);
        }
        for (var i = 0; i < carriages.Count; i++) carriages[i].SetNextCarriage(i + 1 < carriages.Count ? carriages[i + 1] : null);
        sortZCarriages.AddRange(carriages);
        station = Board?.GetElement(model.trainTracks.Last?.Value.element) as ElementTrainStation;
    }

    /// <summary>Shows the carriages, the front one first, coming along their cells.</summary>
    public void BeginRoll(List<List<CellModel>> paths)
    {
        foreach (var (carriage, path) in carriages.Zip(paths)) carriage.Roll(path, !model.win);
        // Brings pieces of the last roll back to full size first, since a new PassedPiece takes
        // the present scale as its full one.
        ShowPassed();
        if (paths.Count == 0) return;
        foreach (var cell in paths[^1])
        {
            if (cell.element is { type: not ElementType.TrainCarriage } piece && Board?.GetElement(piece) is { } view)
                passed.Add(new(view, paths[0], paths[^1]));
        }
        // With no carriages OnAfterFrame does nothing, so the pieces are put in their new places
        // at once.
        if (carriages.Count == 0) ShowPassed();
        if (paths[0].Count > 1 && UserModel.Current is { SoundEnabled: true }) audioSource.Play();
    }

    /// <summary>Shows the train on its last way, into the station.</summary>
    public void EnterStation()
    {
        ShowPassed();
        station?.TrainRollBegin();
        foreach (var carriage in carriages)
        {
            var way = new List<CellModel>();
            // Follows the track from the carriage's own cell to its end, so carriages further back
            // get longer ways.
            for (var cell = Board!.model.GetCellAt(carriage.element!.position); cell != null; cell = model.NextTrack(cell)) way.Add(cell);
            carriage.Enter(way);
        }
    }

    /// <summary>Shows that the train has been collected.</summary>
    public void Collect(int targetIndex)
    {
        ShowPassed();
        audioSource.Stop();
        if (targetIndex >= 0 && carriages.Count > 0) carriages[0].ShowCollectAnim(targetIndex);
        foreach (var carriage in carriages) carriage.SetState(model.win ? ElementTrainCarriage.State.Died : ElementTrainCarriage.State.Collect);
        carriages.Clear();
        sortZCarriages.Clear();
    }

    internal void OnCarriageIn() => station?.OneCarriageIn();

    public void OnTicketCollect() => carriages.ForEach(static carriage => carriage.OnCollectTicket());
    public void OnClick() => carriages.ForEach(static carriage => carriage.OnClick());

    protected override void OnAfterFrame()
    {
        if (carriages.Count == 0) return;
        foreach (var piece in passed) piece.Show(carriages[0].Travelled, carriages[^1].Travelled);
        if (audioSource.IsPlaying) SetMovingSoundVolume();
        sortZCarriages.Sort(ElementTrainCarriage.Compare);
        // Depths come before the bars, because UpdateJoint reads those of both carriages.
        for (var i = 0; i < sortZCarriages.Count; i++) sortZCarriages[i].UpdateCarriageSortingZ(i);
        foreach (var carriage in carriages) carriage.UpdateJoint();
    }

    /// <summary>Its wheels are louder the faster they turn.</summary>
    private void SetMovingSoundVolume()
    {
        var (speed, rests) = (0f, true);
        foreach (var carriage in carriages) (speed, rests) = (MathF.Max(speed, carriage.Speed), rests && carriage.IsResting);
        // At rest the volume is 0.3, at half speed 0.65 and at full speed 1.
        audioSource.Volume = QuietWheels + (1 - QuietWheels) * speed;
        if (rests) audioSource.Stop();
    }

    /// <summary>What the train has passed over stands behind it.</summary>
    private void ShowPassed()
    {
        // An endless way counts as passed by both front and tail, which gives full size in the
        // final place.
        foreach (var piece in passed) piece.Show(float.MaxValue, float.MaxValue);
        passed.Clear();
    }

    /// <summary>A piece on the track: it shrinks in front of the train and grows again behind it.</summary>
    private sealed class PassedPiece
    {
        private readonly Element view;
        private readonly Vector3 size;
        private readonly int met;
        private readonly int left;
        private bool isBack;

        public PassedPiece(Element view, List<CellModel> headPath, List<CellModel> tailPath)
        {
            this.view = view;
            size = view.Transform.LocalScale;
            var place = view.Transform.LocalPosition;
            // Looks for where the view still stands, while the next line looks for the cell that
            // holds its element now. If the front does not pass there this is -1, and the piece is
            // hidden from the start.
            met = headPath.FindIndex(cell => cell.col == (int)MathF.Round(place.X) && cell.row == (int)MathF.Round(place.Y));
            left = tailPath.FindIndex(cell => cell.element == view.element);
        }

        public void Show(float headTravelled, float tailTravelled)
        {
            // Once back at full size, the piece is left alone.
            if (isBack || view == null) return;
            // With met at 3 it shrinks while the front goes from 2 to 2.5; with left at 1 it grows
            // while the tail goes from 1.5 to 2.
            var gone = Numbers.Clamp01((headTravelled - (met - 1)) * 2);
            var back = Numbers.Clamp01((tailTravelled - left - 0.5f) * 2);
            if (back > 0) view.ResetPosition();
            view.Transform.LocalScale = size * (back > 0 ? back : 1 - gone);
            isBack = back >= 1;
        }
    }
}
