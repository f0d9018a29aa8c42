namespace Velvet.Services;

/// <summary>Games of others who have played on this machine, and that the server has not got yet. Nothing in play adds to them.</summary>
public sealed partial class GameServerHelper
{
    private OfflineQueue<string>? offlineUsersQueue;

    /// <summary>Whole records as texts.</summary>
    private OfflineQueue<string> Users => offlineUsersQueue ??= new(Folders.PlayerData + "/jxgsu.bin");

    private void Reconcile(string record)
    {
        if (JxJSON.Deserialize(record, omitError: true) is not { isDict: true } json)
        {
            Users.Answered(record, Success);
            return;
        }
        var user = UserModel.Create(currUser: false, json, UserDataDeserializeType.Local);
        Send(CreateDownloadUserDataRequest(user), (_, _, copy) =>
        {
            if (copy is null) Users.Answered(record, NoAnswer);
            else if (!user.SyncIsDirty || IsOfOtherTime(copy, user) || IsAhead(copy, user)) Users.Answered(record, Success);
            else Send(
                CreateUploadUserDataRequest(user, UserDataSerializeType.ServerFull),
                (ret, _, _) => Users.Answered(record, ret == Success ? Success : NoAnswer));
        });
    }

    /// <summary>
    /// Whether the record must not replace the server's copy: that has newer data, or tables that are newer or less than a hundred versions older.
    /// </summary>
    private static bool IsOfOtherTime(JxJSONObject copy, UserModel user) =>
        user.ConfigVersion - copy.GetInt("configVersion") is not 0 and < TableSteps || copy.GetInt("dataVersion") > UserModel.dataVersion;
}
