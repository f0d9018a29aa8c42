namespace VekOrvane;

// The mails of the older service: its box is asked for a page, a mail is sent or deleted.

public sealed class MailList
{
    public string userId = "";
    public int listCount, page;
}

public sealed class Rev_mailList
{
    public List<Rev_Mail> result = [];
}

public sealed class Rev_Mail
{
    public string mailId = "", message = "", sender = "", confirmation = "", item = "";
}

public sealed class Send_MailList
{
    public string senderName = "", reciverId = "", message = "", confirmation = "", item = "";
}

public sealed class Rev_sendMail
{
    public bool success;
}

public sealed class Del_Mail
{
    public string mailId = "";
}

public sealed class Rev_delMail
{
    public bool success;
}
