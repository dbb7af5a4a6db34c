import QtQuick
import QtQuick.Dialogs
import Casino.Profile
import Casino.Ui

/// Leads to the device's gallery, and on to the cropper.
DefaultButton {
    id: button

    property FileDialog gallery

    text: Tr.text("profile.upload")
    icon: "profile/camera"
    follows: Profile.upload.uploading
    onClicked: {
        gallery = gallery ?? dialog.createObject(button) as FileDialog;
        gallery.open();
    }

    Component {
        id: dialog

        FileDialog {
            nameFilters: [Tr.text("profile.pictures") + " (*.jpg *.jpeg *.png *.webp *.gif *.bmp *.JPG *.JPEG *.PNG)"]
            onAccepted: Profile.upload.use(selectedFile)
        }
    }
}
