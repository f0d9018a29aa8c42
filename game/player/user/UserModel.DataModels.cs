/*
 * Makes one object of each class listed for IDataModel and keeps them by priority; GetDataModel
 * and ResetDataModels call Init themselves, while ChangeDataModelsUID only walks what has been
 * made.
 */
namespace Velvet.Players;

/// <summary>The parts of the record that other subsystems keep.</summary>
public sealed partial class UserModel
{
    private List<IDataModel> dataModels = [];

    public bool _hasInit => dataModels.Count > 0;

    /// <summary>Makes the parts, once.</summary>
    public void Init()
    {
        if (_hasInit) return;
        IDataModel[] models = [.. ReflectionUtils.GetTypesByInterface(typeof(IDataModel)).Select(static type => (IDataModel)Activator.CreateInstance(type)!)];
        foreach (var model in models) model.SetUserModel(this);
        // Set only after each SetUserModel has returned: if one throws, _hasInit stays false and
        // the next Init starts anew.
        dataModels = [.. models.OrderBy(static model => model.GetPriority())];
    }

    public T? GetDataModel<T>() where T : class, IDataModel
    {
        Init();
        return dataModels.OfType<T>().FirstOrDefault();
    }

    public void ResetDataModels()
    {
        Init();
        foreach (var model in dataModels) model.Reset();
    }

    public void ChangeDataModelsUID()
    {
        foreach (var model in dataModels) model.ChangeUID();
    }
}
