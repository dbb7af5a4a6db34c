import Casino.Clubs
import Casino.Ui

/// News with the name of the member they are about.
Label {
    id: label

    property clubChatRow row

    text: row.textKey ? Tr.text(row.textKey, Object.assign({username: person.name || Tr.text("clubs.someone")}, row.values)) : row.text

    KnownPlayer { id: person; userId: label.row.userId }
}
