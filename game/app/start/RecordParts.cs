using System.Runtime.CompilerServices;
using Velvet.Activities;
using Velvet.GridCore;
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.App;

/// <summary>What the rooms of the game keep in the player's two records.</summary>
internal static class RecordParts
{
    /// <summary>The level that is entered, and the log of one that is left by quitting the game.</summary>
    private static readonly RecordPart Level = new()
    {
        Begin = static user => { if (user.CurrUser) GameManager_N.Instance?.CurrLevelStatus = null; },
        Leave = static user => { if (LevelEngines.Current?.LogOfBrokenAttempt() is { } log) user.OfflinelevelLog = log; },
    };

    private static readonly RecordPart Birds = new("bonusData")
    {
        Begin = static user => { if (user.CurrUser) BonusDataManager.Instance.Reset(user); },
        Write = static (user, json, type) => { if (user.CurrUser) json["bonusData"] = BonusDataManager.Instance.SerializeToJson(type); },
        Read = [static (user, json, type) => { if (user.CurrUser) BonusDataManager.Instance.DeserializeFromJson(json["bonusData"], type); }],
    };

    private static readonly RecordPart Achievements = new()
    {
        Read = [static (user, _, _) => { if (user.CurrUser) AchievementConfig.Current.TryGotAchievementIds(); }],
    };

    private static readonly RecordPart Mail = new("mailData")
    {
        Begin = static user => { if (user.CurrUser) MailManager.current.Clear(); },
        ChangeAccount = static _ =>
        {
            MailManager.current.ClearServerMails();
            MailManager.current.RequestMailList(questAll: true);
        },
        Write = static (user, json, type) => { if (user.CurrUser && type == UserDataSerializeType.Local) json["mailData"] = MailManager.current.SerializeToJson(); },
        Read =
        [
            static (user, json, type) =>
            {
                if (user.CurrUser && type == UserDataDeserializeType.Local && json.TryGet("mailData", out var mails)) MailManager.current.DeserializeFromJson(mails!);
            },
        ],
    };

    /// <summary>What the server sends belongs to one account: after a change of account it is asked for again.</summary>
    private static readonly RecordPart Server = new()
    {
        ChangeAccount = static _ =>
        {
            UserSyncChooseBox.ResetData();
            GameServerHelper.Instance?.GetFrequentlyUpdateData();
            GameServerHelper.Instance?.GetVisitInfo();
        },
    };

    [ModuleInitializer]
    internal static void Register()
    {
        UserModel.Parts = [UserModel.ServerPart, UserModel.OwnPart, Level, Birds, UserModel.MapPart, Achievements, UserModel.FriendsPart, Mail, Server];
        UserModel.BringUpToDate = UserRecordMigration.UpdateJson;
        UserFile.StarsBefore = LevelController.StarsBefore;
        // What a new day pays counts for quests, so these are written down last.
        Model.LivingParts = [RewardOnlineBonusUtility.TimePlayed, QuestData.Part];
    }
}
